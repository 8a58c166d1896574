/*
 * Checks saving from the buyer's side: the button is tapped, the page that saves is replaced by a
 * mock with a chosen result, and the messages and further requests are watched. The number of
 * requests shows whether the block was loaded anew.
 */
import { http } from 'msw'
import { ogAnswer } from 'sandbox/answers/grocery/core'
import { openBlocks } from 'sandbox/testing/open-blocks'
import { expect, test, vi } from 'vitest'
import { pubSub } from '@/grocery/base/core/pub-sub'
import { openPage } from '@/grocery/base/grocery-pages'
import type { JsonObject } from '@/platform/json/json-object'

// Everything but openPage stays real, so the way from the tap to the page's result is still
// exercised.
vi.mock('@/grocery/base/grocery-pages', async (original) => ({
  ...(await original<object>()),
  openPage: vi.fn(),
}))

/**
 * Later fields win: a voucher has 5 left unless `more` says otherwise, as the sold-out one does
 * with '0'.
 */
const voucher = (scheme_id: string, label: string, more: JsonObject = {}): JsonObject => ({
  ...{ scheme_id, title: `Giảm ${scheme_id}K`, remaining_quantity: '5', button: { label } },
  ...more,
})

async function openVouchers(vouchers: readonly JsonObject[]) {
  const block = { type: 'VoucherSlideWidget', params: 'page=1&x=a%20b', title: { text_name: 'Ưu đãi' } }
  const shown = await openBlocks([block], {
    answers: [http.get('*/api/v1/voucher/new-buyer', () => ogAnswer({ vouchers }))],
  })
  await expect.element(shown.screen.getByRole('heading', { name: 'Ưu đãi' })).toBeVisible()
  return {
    ...shown,
    // Query strings of the voucher requests so far, in order; their count tells how often the
    // block was loaded.
    asked: () =>
      shown.requests.filter(({ url }) => url.includes('new-buyer')).map(({ url }) => new URL(url).search),
  }
}

test('a saved voucher loads the block anew, a refused one only tells', async () => {
  const { screen, asked } = await openVouchers([
    voucher('10', 'Lưu'),
    voucher('20', 'Hết', { is_saved: '1', remaining_quantity: '0' }),
  ])
  const save = screen.getByRole('button', { name: 'Lưu' })
  await expect.element(screen.getByRole('button', { name: 'Hết' })).toBeDisabled()

  vi.mocked(openPage).mockResolvedValueOnce('voucher_saving_failed')
  await save.click()
  await expect.element(screen.getByText('Đã có lỗi xảy ra vui lòng thử lại')).toBeVisible()
  // Still one request after the refusal. The space written as %20 in the params arrives as a plus,
  // because they are decoded and encoded again on the way.
  expect(asked()).toEqual(['?page=1&x=a+b'])

  vi.mocked(openPage).mockResolvedValueOnce({ isSuccess: true, title: '', message: 'Đã lưu' })
  await save.click()
  await expect.element(screen.getByText('Đã lưu')).toBeVisible()
  await vi.waitFor(() => expect(asked()).toHaveLength(2))
  // The scheme's id is sent as text and handed to the page as a number.
  expect(vi.mocked(openPage).mock.lastCall).toMatchObject([
    'ogVoucherSaving',
    { voucherInfo: { schemeId: 10 } },
  ])

  pubSub.syncVoucherCampaign.send()
  await vi.waitFor(() => expect(asked()).toHaveLength(3))
})

test('a voucher that can’t be saved now says why', async () => {
  const { screen } = await openVouchers([
    voucher('10', 'Lưu', { snackbar: { message_snackbar: 'Mở lúc 9 giờ' } }),
  ])
  // The mock is shared by the tests here, so calls from an earlier one must be forgotten before
  // none can be expected.
  vi.mocked(openPage).mockClear()
  await screen.getByRole('button', { name: 'Lưu' }).click()
  await expect.element(screen.getByText('Mở lúc 9 giờ')).toBeVisible()
  expect(openPage).not.toHaveBeenCalled()
})
