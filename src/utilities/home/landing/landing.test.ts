/*
 * Tests the home page's pure helpers for prices and links with tables of cases, and its voucher
 * popup from fetch to closing. The popup test needs a fake host, a linked buyer and a stubbed
 * answer in place before it looks for vouchers. Its steps build on each other, as the later
 * searches depend on the popup having been shown.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { afterEach, expect, test, vi } from 'vitest'
import { finalUser } from '@/common/session/final-user'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { Category } from '../../base/catalogue/category'
import { priceOf, QuickPayment } from './quick-payments-api'
import { linkOf } from './service-grid'
import { findVouchers, showVouchers } from './voucher-popup'

// Runs after a failed test too, so the fixed date can't leak into the next one.
afterEach(() => vi.useRealTimers())

test.each([
  [
    { total: 100_000, discount: 80_000 },
    { price: 80_000, before: 100_000 },
  ],
  [{ total: 100_000, discount: 100_000 }, { price: 100_000 }],
  [{ total: 100_000, discount: 0 }, { price: 100_000 }],
  [{ discount: 80_000 }, { price: 80_000 }],
  [{}, { price: 0 }],
])('a card with %j tells what is to be paid', (payment, price) => {
  // `discount` is the price after the reduction, not the amount taken off. `before` appears only
  // where it is lower than the total, and a discount of 0 counts as none.
  expect(priceOf(QuickPayment.make(payment))).toEqual(price)
})

test.each([
  [
    { redirect: 'https://zorvo.example/a?ref=x', link: 'https://zorvo.example/b' },
    'https://zorvo.example/a?ref=x',
  ],
  [
    { link: 'https://zorvo.example/tien-ich/ve-xe?from=HN&ref=x' },
    'https://zorvo.example/tien-ich/ve-xe?from=HN&ref=digital_home_page&source_page_id=vexo_home_page&source_block_id=vexo_home_items',
  ],
  [{ link: 'https://[' }, undefined],
  [{}, undefined],
])('the tile of %j leads where it should', (service, link) => {
  // A redirect wins and stays untouched. A plain link keeps its own `from`, while its `ref=x` is
  // replaced; an address that can't be parsed gives undefined instead of throwing.
  expect(linkOf(Category.make(service))).toBe(link)
})

test("the buyer's vouchers are offered once a day, with links that tell where they were found", async () => {
  // Only Date is faked: the timers stay real, as the polling below needs them to run.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2024-03-05T23:55+07:00') })
  const host = fakeHost()
  finalUser.update({
    id: 'OK',
    user: { userStatus: 'Linked', tirselUserToken: 'a', merchantUser: undefined },
    loadingCompletely: true,
  })
  const codes = [
    { code: 'A', category: ['train'], link: 'https://zorvo.example/tien-ich/ve-tau' },
    { code: 'B' },
  ]
  answerWith(http.get('*', () => HttpResponse.json({ error: { status: 1 }, data: { result: codes } })))

  rootNavigator.restart('home')
  const vouchers = await findVouchers()
  // Code B has no link and is left out.
  expect(vouchers).toMatchObject([
    { couponCode: 'A', link: 'https://zorvo.example/tien-ich/ve-tau?ref=uudaicuatoi_home_promotion_popup' },
  ])
  const shown = showVouchers(vouchers)
  // Closing the popup lets `shown` resolve; awaiting it before the pop would hang.
  rootNavigator.pop()
  await shown
  await expect
    .poll(() => JSON.stringify(host.callsOf('actionTrackingEvent')))
    .toMatch(/digital_popup_view.*digital_popup_close/)
  expect(await findVouchers()).toEqual([])
  // Ten minutes later the vouchers are offered again, so a calendar day counts and not 24 hours.
  // Both moments fall on 5 March in UTC, so the day can't be UTC's either.
  vi.setSystemTime('2024-03-06T00:05+07:00')
  expect(await findVouchers()).toHaveLength(1)
})
