import { HttpResponse, http } from 'msw'
import { fails, openCheckout } from 'sandbox/testing/open-checkout'
import { expect, test, vi } from 'vitest'
import { openPageAlone } from './base/checkout-pages'

const repay = (incrementId: string, answers?: Parameters<typeof openCheckout>[1]) =>
  openCheckout({ shopId: '', isRepayment: true, incrementId }, answers)

test('an order whose card has expired is paid by another one', async () => {
  const { host, screen, tap, sent } = await repay('100000002')
  await tap('Thanh toán')
  await screen.getByRole('textbox', { name: 'Tên chủ thẻ' }).fill('MAI')
  await screen.getByLabelText('Số thẻ').fill('4111111111111111')
  await screen.getByLabelText('Ngày hết hạn').fill('1240')
  await screen.getByPlaceholder('CVV').fill('123')
  await tap('Xác nhận')
  await expect.element(screen.getByText('411111******1111')).toBeVisible()
  const [first, second] = sent('/repayment-info')
  expect([first, second]).toMatchObject([
    { current_payment_data: {} },
    { new_card_info: { card_cvc: '123' } },
  ])
  expect(second).not.toHaveProperty('current_payment_data')

  await tap('Thanh toán')
  await expect.element(screen.getByText('Đặt hàng thành công')).toBeVisible()
  expect(host.callsOf('actionOpenWebViewCheckout')).toHaveLength(1)
  expect(sent('/save-order')).toEqual([])
})

test('an order that can’t be loaded offers another try; back leads to the order itself', async () => {
  const { host, screen, tap } = await repay('100000003', { answers: [fails('orders/repayment-info')] })
  await tap('Thử lại')
  await expect.element(screen.getByText('Hộp trà sen Tây Hồ')).not.toBeInTheDocument()
  await tap('Xem thêm')
  await expect.element(screen.getByText('Hộp trà sen Tây Hồ')).toBeVisible()
  await tap('Quay lại')
  await expect
    .poll(() => host.callsOf('actionShowDeepLinkAndClose'))
    .toEqual([[{ deeplink: 'sales/order/view/order_nr/100000003' }]])
})

test('an order that is paid already says so; two quick taps leave once', async () => {
  const { screen, host } = await repay('100000001')
  await expect.element(screen.getByText('đã được thanh toán')).toBeVisible()
  await screen.getByRole('button', { name: 'Tiếp tục mua sắm' }).dblClick()
  // Its answer comes after all that was called before.
  await host.call('/root', 'onReset')
  expect(host.callsOf('actionShowDeepLinkAndClose')).toHaveLength(1)
})

test('for a buyer who has left while the payment was made ready, the wallet isn’t opened', async () => {
  const { host, add, tap, sent, screen } = await repay('100000003')
  const order = { payment_type: 'wallet', increment_id: '100000003' }
  let answer = () => {}
  const ready = new Promise<void>((resolve) => (answer = resolve))
  add(http.post('*/orders/repay', () => ready.then(() => HttpResponse.json(order))))
  await tap('Thanh toán')
  await expect.poll(() => sent('/repay')).toHaveLength(1)
  await tap('Quay lại')
  answer()
  await expect.element(screen.getByRole('progressbar')).not.toBeInTheDocument()
  expect(host.callsOf('actionGoToTirsel')).toEqual([])
})

/** Opens the page on an order whose answer has these members besides the sample's. */
async function openResult(payment: object, channels = {}) {
  const opened = await openCheckout({}, { host: channels })
  const actions = [{ label: 'Thanh toán lại', action: 'is_repayment' }]
  const shops = [1, 2].map((id) => ({ shop_id: id, shop_name: `Shop ${id}` }))
  opened.add(
    http.get('*/checkout/success/*', () =>
      HttpResponse.json({
        increment_id: '77',
        actions,
        order_shop_product_info: shops,
        order_payment_info: { message_payment: 'Mời bạn bè nhé', ...payment },
      }),
    ),
  )
  // The offer of notifications would cover the page after some seconds.
  opened.add(http.post('*/notification/check-display', () => HttpResponse.json({})))
  void openPageAlone('orderResult', { orderNumber: '../77' })
  return opened
}

test('who transfers money copies plain texts, and follows one shop at a time', async () => {
  const copy = vi.spyOn(navigator.clipboard, 'writeText').mockResolvedValue()
  const { screen, tap, requests, add } = await openResult({
    bank_transfer_info: {
      label_bank_account: 'Số tài khoản',
      bank_account: '<b>0011</b>',
      label_transfer_content: 'Nội dung',
      transfer_content: 'A &amp;amp; B',
    },
  })
  await expect.element(screen.getByText('A & B')).toBeVisible()
  await tap('Sao chép Số tài khoản')
  await tap('Sao chép Nội dung')
  expect(copy.mock.calls).toEqual([['0011'], ['A & B']])
  expect(requests.some(({ url }) => url.includes('/checkout/success/..%2F77?'))).toBe(true)

  const follow = screen.getByRole('button', { name: 'Theo dõi' })
  add(http.post('*/follow', () => new HttpResponse(null, { status: 500 }), { once: true }))
  await follow.first().click()
  await expect.element(screen.getByText('Theo dõi không thành công. Vui lòng thử lại.')).toBeVisible()
  await follow.first().click()
  await expect.element(screen.getByRole('img', { name: 'Đang theo dõi Shop 1' })).toBeVisible()
  expect(follow.elements()).toHaveLength(1)
})

test.each([
  ['waits for others', { time_remain: 3725, current_customer: 1, max_customer: 3 }, [true, true]],
  ['is full', { time_remain: 3725, current_customer: 3, max_customer: 3 }, [false, true]],
  ['is late', { time_remain: 0, current_customer: 1, max_customer: 3 }, [false, false]],
])('a group that %s', async (_, group, expected) => {
  const { screen } = await openResult({ order_group_buy: { label_link_invite: 'Mời bạn', ...group } })
  const state = group.time_remain > 0 ? /^Còn 01:02:0\d$/ : 'Đã hết giờ'
  await expect.element(screen.getByText(state)).toBeVisible()
  const isShown = (text: string) => screen.getByText(text).elements().length > 0
  expect([isShown('Mời bạn bè nhé'), isShown('Mời bạn')]).toEqual(expected)
})

test('a result that can’t be had is asked for again; a lone action pays from both buttons', async () => {
  const { screen, add, tap, host } = await openResult({})
  add(http.get('*/checkout/success/*', () => HttpResponse.json({}), { once: true }))
  await tap('Thử lại')
  await screen.getByRole('button', { name: 'Thanh toán lại' }).first().click()
  await expect.element(screen.getByText('Xác nhận thanh toán lại')).toBeVisible()
  expect(host.callsOf('actionShowDeepLinkAndClose')).toEqual([])
})
