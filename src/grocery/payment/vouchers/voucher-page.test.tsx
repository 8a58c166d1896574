/*
 * Drives the voucher sheet in a browser against a simulated server, and checks both what the buyer
 * sees and what is sent to `checkout/info`. `openVouchers` brings each test to the open list, with
 * the checkout below it. `bodies` gives the requests so far in order, so a test notes their count
 * as a mark and then looks at what comes after it.
 */
import { HttpResponse, http } from 'msw'
import { findGoods, quantitiesInCart } from 'sandbox/answers/grocery/goods'
import { button, openPaymentScreen, topPage } from 'sandbox/testing/open-payment-screen'
import { beforeEach, expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openPage } from '@/grocery/base/grocery-pages'
import { preferences } from '@/platform/storage/preferences'

// The flags of the guides and tooltips are set before a test opens its first page.
beforeEach(() => {
  for (const seen of [
    'show_guidance_usage_glimro',
    'show_guidance_note',
    'd2d_tooltip',
    'edit_quantity_tooltip',
  ])
    preferences.set(seen, true)
})

/** The checkout of 264.000đ, with its vouchers open. */
async function openVouchers({ method = '' } = {}) {
  const screen = await openPaymentScreen()
  // A name that finds no good drops out without an error; it shows later, when the totals don't
  // match.
  const productHashes = ['Gạo thơm', 'Thăn bò'].flatMap((name) => {
    const [good] = findGoods(name)
    if (good) quantitiesInCart.set(good.product_id, 1)
    return good ? [String(good.product_hash)] : []
  })
  // Not awaited, because the promise of `openPage` carries the result of the page and so is still
  // open while the page is.
  void openPage('ogCheckout', { productHashes, reqStationCode: 'HN0042' })
  if (method) {
    // The checkout starts with 'Ví Tirsel', so the button of that name leads to the other methods.
    await button('Ví Tirsel').click()
    await button(method).click()
    await expect.element(button(method)).toBeVisible()
    await topPage('ogCheckout')
  }
  await button('Chọn/nhập mã').click()
  // The list comes 300 ms after the sheet. Waiting for a card here lets the tests read `cards()`
  // at once.
  await expect.element(card('Giảm 20.000đ')).toBeVisible()
  return screen
}

const card = (name: string) => page.getByRole('article', { name })
/**
 * The names in the order of the list, read at this moment without waiting.
 */
const cards = () =>
  page
    .getByRole('article')
    .elements()
    .map((element) => element.getAttribute('aria-label'))
/**
 * Waits until the amount appears, so it also serves as the wait for a new answer.
 */
const total = (amount: string) =>
  expect.element(page.getByTestId('grand_total_label')).toHaveTextContent(amount)

async function typeCode(code: string) {
  await page.getByRole('textbox', { name: 'Mã ưu đãi' }).fill(code)
  // Cards have a 'Dùng mã' button too; the form stands before the list, so its button is the
  // first.
  await button('Dùng mã').first().click()
}

test('a refused code keeps the list, and the checkout goes on from it when the sheet is closed', async () => {
  const { bodies } = await openVouchers()
  const before = cards()
  await typeCode('hethan')
  await expect.element(page.getByRole('alert')).toHaveTextContent('Mã đã hết hạn sử dụng.')
  expect(cards()).toEqual(before)
  expect(bodies('checkout/info').at(-1)).toMatchObject({ current_voucher: { voucher_code: 'HETHAN' } })
  // Counted before the sheet is closed: exactly one more request has to follow the closing.
  const asked = bodies('checkout/info').length

  await page.getByRole('dialog').getByRole('button', { name: 'Đóng' }).click()
  await topPage('ogCheckout')
  await expect.poll(() => bodies('checkout/info')).toHaveLength(asked + 1)
  await total('264.000đ')
})

test('a voucher is applied, dropped, and not brought back by a code that is refused', async () => {
  const { bodies } = await openVouchers()
  await card('Giảm 20.000đ').getByRole('button', { name: 'Dùng mã' }).click()
  // 264.000 - 20.000. The sheet has closed by itself, as the server took the voucher.
  await total('244.000đ')

  // With a voucher applied, the button that opens the list bears its name.
  await button('Giảm 20.000đ').click()
  await card('Giảm 20.000đ').getByRole('button', { name: 'Để sau' }).click()
  await expect.element(card('Giảm 20.000đ').getByRole('button', { name: 'Dùng mã' })).toBeVisible()
  await typeCode('KHONGCO')
  await expect.element(page.getByRole('alert')).toHaveTextContent('Mã không đúng. Vui lòng kiểm tra lại.')
  // After the drop the bloc has taken over the server's `promotionVoucher`, so no old code goes
  // along with the next choice. The dotted string is a path into the body.
  expect(bodies('checkout/info').at(-1)).not.toHaveProperty('current_voucher.old_promotion_voucher_code')
  await page.getByRole('dialog').getByRole('button', { name: 'Đóng' }).click()
  await total('264.000đ')
})

test('a voucher for another way to pay leads there; reading about it changes nothing', async () => {
  const { bodies } = await openVouchers({ method: 'ZaloPay' })
  const forWallet = card('Giảm 15.000đ')
  await forWallet.getByRole('button', { name: 'Chi tiết' }).click()
  const detail = page.getByRole('dialog', { name: 'Chi tiết' })
  await detail.getByRole('button', { name: 'Quay lại' }).click()
  await expect.element(detail).not.toBeInTheDocument()
  // Taken after the reading, so that `[asked]` below is the first request of the choice itself,
  // even if others follow it.
  const asked = bodies('checkout/info').length

  await forWallet.getByRole('button', { name: 'Đổi phương thức' }).click()
  await button('Ví Tirsel').click()
  await total('249.000đ')
  expect(bodies('checkout/info')[asked]).toMatchObject({
    current_payment_method: { payment_type: 3 },
    current_voucher: { promotion_voucher: { voucher_code: 'VITIRSEL' } },
  })
})

test('without network a choice says so and loses nothing', async () => {
  const { add } = await openVouchers()
  // `once` makes just the first try fail; the second tap gets the usual answer.
  add(http.post('*/checkout/info', () => HttpResponse.error(), { once: true }))
  await card('Giảm 20.000đ').getByRole('button', { name: 'Dùng mã' }).click()
  await expect.element(page.getByRole('alert')).toHaveTextContent('Có lỗi xảy ra. Vui lòng thử lại.')
  await card('Giảm 20.000đ').getByRole('button', { name: 'Dùng mã' }).click()
  await total('244.000đ')
})
