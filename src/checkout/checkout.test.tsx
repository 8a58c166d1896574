import { HttpResponse, http } from 'msw'
import { fails, openCheckout } from 'sandbox/testing/open-checkout'
import { expect, test } from 'vitest'
import { rootNavigator } from '@/platform/navigation/navigator'
import { checkout } from './base/checkout-session'
import { Payment } from './base/payment'
import { openCheckout as openAnew } from './entry'

test('a refused carrier is told once, and the one before comes back', async () => {
  const { screen, tap, sent } = await openCheckout()
  await tap('Hàng cồng kềnh')
  await expect.element(screen.getByRole('dialog', { name: 'Không giao được bằng cách này' })).toBeVisible()
  await expect.element(screen.getByRole('button', { name: 'Đặt mua' })).toBeDisabled()
  await tap('Chọn lại')
  await expect.element(screen.getByRole('button', { name: 'Đặt mua' })).toBeEnabled()
  expect(sent('/info').map(({ current_carrier }) => current_carrier)).toEqual([
    undefined,
    'ecom_shipping_bulky',
    'ecom_shipping_standard',
  ])
  expect(rootNavigator.state).toHaveLength(1)
})

test('while the service is away, the order stays on the screen and the choice can be tried again', async () => {
  const { screen, add, tap } = await openCheckout()
  await expect.element(screen.getByText('Tổng thanh toán')).toBeVisible()
  add(fails('info'))
  await tap('Giao ngày mai')
  await expect.element(screen.getByText('Bộ ấm trà men rạn 6 chén')).toBeVisible()
  await tap('Thử lại')
  await expect.element(screen.getByText('Thời gian muốn nhận:')).toBeVisible()
})

test('an order without an answer may exist: another one is placed only after a question', async () => {
  const { screen, add, tap, sent } = await openCheckout()
  add(fails('save-order'))
  await tap('Đặt mua')
  await expect.element(screen.getByText('Chưa rõ kết quả đặt hàng')).toBeVisible()
  await screen.getByRole('dialog').getByRole('button', { name: 'Đóng' }).click()
  // The phone may have ended the module meanwhile: the new one says at once what is unknown.
  rootNavigator.restart(await openAnew())
  await expect.element(screen.getByText('Chưa rõ kết quả đặt hàng')).toBeVisible()
  await screen.getByRole('dialog').getByRole('button', { name: 'Đóng' }).click()
  await tap('Đặt mua')
  await expect.element(screen.getByText('Đặt lại đơn hàng?')).toBeVisible()
  expect(sent('/save-order')).toHaveLength(1)
  await tap('Đặt lại')
  await expect.poll(() => checkout.state.order?.orderNumber).toMatch(/^7/)
  expect(sent('/save-order')).toHaveLength(2)
})

test('who turns back while an order is being placed hears of it', async () => {
  const { host, screen, add, tap } = await openCheckout()
  await expect.element(screen.getByText('Tổng thanh toán')).toBeVisible()
  add(http.post('*/checkout/save-order', () => new Promise<Response>(() => {})))
  await tap('Đặt mua')
  await tap('Quay lại')
  await expect.element(screen.getByText('Đang đặt hàng')).toBeVisible()
  await tap('Xem đơn hàng')
  await expect.poll(() => host.callsOf('actionShowDeepLinkAndClose')).toHaveLength(1)
  expect(host.callsOf('actionCloseScreen')).toEqual([])
})

test('errors wait while another page lies above', async () => {
  const { screen } = await openCheckout()
  await expect.element(screen.getByText('Tổng thanh toán')).toBeVisible()
  const above = rootNavigator.push(<h1>Trên</h1>)
  await checkout.reload({ carrierCode: 'ecom_shipping_bulky' })
  expect(checkout.state.areErrorsTold).toBe(false)
  rootNavigator.pop()
  await above
  await expect.element(screen.getByText('Không giao được bằng cách này')).toBeVisible()
})

test('an error that stops the payment takes the page’s place', async () => {
  const { host, screen, add, tap } = await openCheckout()
  await expect.element(screen.getByText('Tổng thanh toán')).toBeVisible()
  const errors = [{ code: '115', message: 'Shop <b>tạm nghỉ</b>' }]
  add(http.post('*/checkout/info', () => HttpResponse.json({ errors, data: {} }), { once: true }))
  await tap('Giao ngày mai')
  await expect.element(screen.getByText('tạm nghỉ')).toBeVisible()
  expect(rootNavigator.state).toHaveLength(1)
  await tap('Quay về trang chủ')
  await expect.poll(() => host.callsOf('actionShowDeepLinkAndClose')).toHaveLength(1)
})

test('instalments ask for the card’s code, which goes with the order alone, at every try', async () => {
  const { screen, add, tap, sent } = await openCheckout()
  await expect.element(screen.getByText('Tổng thanh toán')).toBeVisible()
  await checkout.reload({ payment: Payment.make({ method: 'installment_payment', cardId: '31' }) })
  await tap('Thanh toán')
  await screen.getByLabelText('CVV').fill('12')
  await tap('Xác nhận')
  await expect.element(screen.getByText('Nhập mã bảo mật 3 chữ số.')).toBeVisible()
  const actions = [
    { label: 'Để sau', action: '' },
    { label: 'Thử lại', action: 'reload_app' },
  ]
  const errors = [{ type: 'error_popup', message: 'Ngân hàng đang bận', error_actions: actions }]
  const busy = () => HttpResponse.json({ is_error: true, errors })
  add(http.post('*/checkout/save-order', busy, { once: true }))
  await screen.getByLabelText('CVV').fill('123')
  await tap('Xác nhận')
  await tap('Thử lại')
  await screen.getByLabelText('CVV').fill('123')
  await tap('Xác nhận')
  await expect.poll(() => sent('/save-order')).toHaveLength(2)
  for (const body of sent('/save-order'))
    expect(body).toHaveProperty('current_payment_method.card_cvc', '123')
  expect(JSON.stringify(checkout.state)).not.toContain('"123"')
})

test('the app’s route leads a new buyer back to the form of the address; only they leave the module', async () => {
  const { host, screen, tap } = await openCheckout({ shopId: '5003' })
  const name = screen.getByLabelText('Tên người nhận', { exact: true })
  await name.fill('Mai Hoa')
  rootNavigator.popUntil(() => false)
  await expect.element(name).toHaveValue('')
  expect(host.callsOf('actionCloseScreen')).toEqual([])
  await screen.getByRole('button', { name: 'Quay lại' }).last().click()
  await tap('Thoát')
  await expect.poll(() => host.callsOf('actionCloseScreen')).toHaveLength(1)
})

test('where the app doesn’t tell whether the phone is confirmed, the service does', async () => {
  let isAsked = false
  const confirmed = { data: { customer_data: { customer: { is_otp_phone: true } } } }
  const info = http.post('*/checkout/info', () => (isAsked ? HttpResponse.json(confirmed) : undefined))
  const actionVerifyOTP = () => {
    isAsked = true
  }
  const { screen } = await openCheckout(
    { shopId: '5003' },
    { host: { '/channel/og': { actionVerifyOTP } }, answers: [info] },
  )
  await expect.element(screen.getByLabelText('Tên người nhận', { exact: true })).toBeVisible()
})

test('a new buyer confirms the phone and gives an address, to which the order goes', async () => {
  const { host, screen, tap, sent } = await openCheckout({ shopId: '5003' })
  await screen.getByLabelText('Tên người nhận', { exact: true }).fill('Mai Hoa')
  await screen.getByLabelText('Số điện thoại', { exact: true }).fill('0901234567')
  await screen.getByLabelText('Địa chỉ cụ thể', { exact: true }).fill('12 Láng Hạ')
  await tap('Phường/Xã Chọn')
  await tap('Hà Nội')
  await tap('Quận Ba Đình')
  await tap('Phường Cống Vị')
  await tap('Giao đến địa chỉ này')
  await expect.element(screen.getByText('Thông tin mua hàng')).toBeVisible()
  await expect.element(screen.getByText(/12 Láng Hạ/)).toBeVisible()
  expect(host.callsOf('actionVerifyOTP')).toHaveLength(1)
  await expect
    .poll(() => host.callsOf('actionTrackingScreen'))
    .toContainEqual([{ screenName: 'checkout confirmation newbuyer page' }])
  expect(host.callsOf('actionTrackingEvent')).toContainEqual([
    {
      sourceName: 'address_input',
      customTrackingData: {
        buyer_name: 'Mai Hoa',
        buyer_tel: '0901234567',
        buyer_street: '12 Láng Hạ',
        buyer_city: '',
        buyer_ward: '',
      },
    },
  ])
  expect(sent('/info').map(({ current_address_id }) => typeof current_address_id)).toEqual([
    'undefined',
    'number',
  ])
})

test('a voucher that the app brings along and the service refuses is taken off, with a word on why', async () => {
  const { screen, tap, sent } = await openCheckout({ shippingVoucher: 'HETHAN' })
  await expect.element(screen.getByText('Mã HETHAN không dùng được cho đơn hàng này').first()).toBeVisible()
  await expect.poll(() => checkout.state).toMatchObject({ errors: [], isLoading: false })
  await tap('Đặt mua')
  await expect.poll(() => sent('/save-order')).toHaveLength(1)
  expect(sent('/save-order')[0]).not.toHaveProperty('current_voucher.shipping_voucher')
})

test('an address that is changed and not chosen anew is asked for all the same', async () => {
  const { screen, tap, sent } = await openCheckout()
  await tap('Thay đổi')
  await screen.getByRole('button', { name: 'Sửa' }).first().click()
  await screen.getByLabelText('Số điện thoại', { exact: true }).fill('0907654321')
  await tap('Giao đến địa chỉ này')
  await expect.element(screen.getByText(/0907654321/)).toBeVisible()
  rootNavigator.pop()
  await expect.element(screen.getByText(/0907654321/)).toBeVisible()
  expect(sent('/info')).toHaveLength(2)
})

test('a checkout that can’t be reached offers another try', async () => {
  const { screen, tap } = await openCheckout({}, { answers: [fails('info')] })
  await tap('Thử lại')
  await expect.element(screen.getByText('Tổng thanh toán')).toBeVisible()
})
