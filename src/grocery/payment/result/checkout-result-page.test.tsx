/*
 * Takes the result page through the wait for a wallet, the calendar reminder and the notification
 * sheet, in a browser with a sandbox for host and server. Each test sets up the host with
 * `openPaymentScreen`, then places an order and opens its result with `openResult`. What counts is
 * the visible page, the events and calls the host received, and the requests sent.
 */
import { http } from 'msw'
import { ogAnswer } from 'sandbox/answers/grocery/core'
import { button, openPaymentScreen, topPage } from 'sandbox/testing/open-payment-screen'
import { orderGoods } from 'sandbox/testing/order-goods'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { openPage } from '@/grocery/base/grocery-pages'
import { fetchCheckoutResult } from '@/grocery/base/orders/fetch-checkout-result'
import type { PaymentMethodEntity } from '@/grocery/base/orders/payment-records'
import { eventsAt } from '@/grocery/base/tracking/events-at'
import { rootNavigator } from '@/platform/navigation/navigator'

async function openResult(code: number, method?: Partial<PaymentMethodEntity>) {
  const { orderNumber } = await orderGoods(method)
  const answer = await fetchCheckoutResult({ orderNumber, code })
  // Stops the test with the kind of failure, instead of letting it time out on a page that never
  // opens.
  if (!answer.ok) throw new Error(answer.failure.kind)
  void openPage('ogCheckoutResult', { checkoutResult: answer.value })
  await expect.element(page.getByText(orderNumber)).toBeVisible()
}

/**
 * The second entry of an event's tuple is its name.
 */
const names = async (host: Parameters<typeof eventsAt>[0]) => (await eventsAt(host)).map(([, name]) => name)

test('an unpaid order waits for ZaloPay 15 minutes by the clock, however long the module slept', async () => {
  // This wallet never answers, so nothing but the clock can end the wait.
  const { host, requests } = await openPaymentScreen({
    host: { '/channel/zalopay': { paymentZaloPay: () => new Promise(() => {}) } },
  })
  await openResult(2, { paymentType: 6, paymentMethod: 21 })
  await expect.poll(() => names(host)).toContain('og_fail_purchase')
  // Two quick taps must still send a single `save-order` request, as counted below.
  await button('Thanh toán lại').dblClick()
  const dialog = page.getByRole('dialog', { name: 'Thanh toán bằng ZaloPay' })
  await expect.element(dialog).toHaveTextContent('264.000đ')
  expect(requests.filter(({ url }) => url.includes('repayment/save-order'))).toHaveLength(1)

  const start = Date.now()
  // Only `Date` is faked. `setTimeout` stays real, so the 1200 ms pass in earnest and the page's
  // timers can notice the new time. After 14 minutes the dialog must still be there.
  vi.useFakeTimers({ toFake: ['Date'], now: start + 14 * 60_000 })
  await new Promise((resolve) => setTimeout(resolve, 1200))
  await expect.element(dialog).toBeVisible()
  vi.setSystemTime(start + 15 * 60_000)
  await expect.element(dialog).not.toBeInTheDocument()
  const results = () => requests.filter(({ url }) => url.includes('/checkout/success/')).map(({ url }) => url)
  // The end of the wait asks for the result again, now with code -1 in place of 2.
  await expect
    .poll(results)
    .toEqual([expect.stringContaining('code=2&'), expect.stringContaining('code=-1&')])
  await topPage('ogCheckoutResult')
})

test('a paid order is put into the calendar once, and left for the home', async () => {
  const addEvent = vi.fn(() => 'event-1')
  const { host } = await openPaymentScreen({ host: { online_grocery_app: { addEvent } } })
  await openResult(200)
  await expect.poll(() => names(host)).toContain('og_purchase')
  await button('Nhắc lấy hàng').click()
  await expect.element(button('Đã lưu nhắc nhở')).toBeDisabled()
  expect(addEvent).toHaveBeenCalledOnce()
  // Nothing else lies behind it.
  rootNavigator.back()
  await topPage('ogHomeV2')
})

test('notifications are suggested until the buyer puts them off', async () => {
  session.user.update(UserInfo.make({ accessToken: 'token' }))
  const bottom_sheet = { title: 'Bật thông báo', reminder_time: '60', is_show_message: true }
  // Plays the host's storage: the set call writes it and later get calls read it back.
  let putOff = ''
  const { host } = await openPaymentScreen({
    host: {
      '/permissions': { check: 'deniedForever' },
      '/channel/og': {
        actionGetTimeRemindNotification: () => ({ time_remind_notification: putOff }),
        actionSetTimeRemindNotification: ([{ time_remind_notification }]: [Record<string, string>]) => {
          putOff = time_remind_notification ?? ''
        },
      },
    },
    answers: [http.get('*/config/suggest-turn-on-notification', () => ogAnswer({ bottom_sheet }))],
  })
  await openResult(200)
  const sheet = page.getByRole('dialog', { name: 'Bật thông báo' })
  await sheet.getByRole('button', { name: 'Đóng' }).click()
  await expect.poll(() => host.callsOf('actionSetTimeRemindNotification')).toHaveLength(1)
  // The time is kept in seconds. A precision of -1 allows a difference of less than 10 / 2 = 5
  // seconds.
  expect(Number(putOff)).toBeCloseTo(Date.now() / 1000, -1)
  // Gives the sheet time to come back; checked right after closing, its absence would prove
  // little.
  await new Promise((resolve) => setTimeout(resolve, 3500))
  await expect.element(sheet).not.toBeInTheDocument()
})
