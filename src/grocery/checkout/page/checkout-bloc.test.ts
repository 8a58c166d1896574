import { HttpResponse, http } from 'msw'
import cartAnswers from 'sandbox/answers/grocery/cart'
import checkoutAnswers from 'sandbox/answers/grocery/checkout'
import { findGoods, quantitiesInCart } from 'sandbox/answers/grocery/goods'
import orderAnswers from 'sandbox/answers/grocery/orders'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test, vi } from 'vitest'
import { CartProduct } from '@/grocery/base/cart/cart-product'
import { clearProductsSelected, productSelected } from '@/grocery/base/cart/saved-cart'
import { PaymentInfo } from '@/grocery/base/orders/payment-records'
import { VoucherInfo } from '@/grocery/base/orders/voucher-records'
import { CustomerNote } from '@/grocery/base/receiver/customer-note'
import { showToastMessage } from '@/grocery/base/ui/show-toast-message'
import { fakeHost } from '@/platform/host/fake-host'
import { isJsonObject, type JsonObject } from '@/platform/json/json-object'
import { preferences } from '@/platform/storage/preferences'
import type { CheckoutArguments } from './checkout-arguments'
import { CheckoutBloc } from './checkout-bloc'
import type { CheckoutMoment } from './checkout-state'
import { placeOrder } from './place-order'

vi.mock('@/grocery/base/ui/show-toast-message', () => ({ showToastMessage: vi.fn() }))

beforeEach(() => {
  preferences.clear()
  vi.mocked(showToastMessage).mockClear()
  fakeHost({})
})

const goods = ['Gạo thơm', 'Thăn bò'].flatMap((name) => findGoods(name).slice(0, 1))

async function openCheckout(args: CheckoutArguments = {}) {
  quantitiesInCart.clear()
  clearProductsSelected()
  for (const { product_id: id, product_hash } of goods) {
    quantitiesInCart.set(id, 1)
    productSelected(CartProduct.make({ id, hash: String(product_hash), quantityInCart: 1, isChecked: true }))
  }
  const { requests, add } = answerWith(...checkoutAnswers, ...orderAnswers, ...cartAnswers)
  const productHashes = goods.map(({ product_hash }) => String(product_hash))
  const checkout = new CheckoutBloc({ productHashes, reqStationCode: 'HN0042', ...args })
  const moments: CheckoutMoment['kind'][] = []
  checkout.moments.listen(({ kind }) => moments.push(kind))
  await checkout.load()
  const asked = (path = 'checkout/info'): JsonObject[] =>
    requests.filter(({ url }) => url.includes(path)).map(({ body }) => (isJsonObject(body) ? body : {}))
  return { checkout, moments, asked, add }
}

const lineOf = (place: 0 | 1, quantityInCart: number) => ({
  id: String(goods[place]?.product_id),
  hash: String(goods[place]?.product_hash),
  quantityInCart,
  cartType: '',
  finalPrice: 0,
  prices: [],
  isFridgeProduct: false,
  isPreOrder: false,
})

test('the first request tells what the page was opened with, the next the address', async () => {
  const choice = { campaign_id: 7, product_id_selected: ['12'] }
  const { asked } = await openCheckout({
    addressId: '702',
    promotionProductSelected: [choice, { campaign_id: 8 }],
  })
  expect(asked()).toMatchObject([
    {
      is_first_load_checkout: true,
      req_station_code: '',
      is_package: false,
      req_package: { package_id: '', req_lead_time_list: [], package_type: 1 },
      buy_a_give_b: [
        { campaign_id: 7, product_ids: ['12'] },
        { campaign_id: 8, product_ids: [] },
      ],
    },
    { is_first_load_checkout: false, req_address_id: 702, req_station_code: 'HN0042' },
  ])
})

const receiver = { receiverId: '', fullName: 'Lan', phone: '0909' }
const choices: [string, (checkout: CheckoutBloc) => Promise<unknown>][] = [
  ['another carrier', (checkout) => checkout.changeCarrier({ addressId: '702' })],
  ['points', (checkout) => checkout.spendGlimro(10)],
  ['a note', (checkout) => checkout.addNote(CustomerNote.make({ note: 'Gọi trước' }))],
  ['another payment', (checkout) => checkout.changePaymentMethod(PaymentInfo.make(), undefined)],
  ['no voucher', (checkout) => checkout.removeVoucher()],
]
test.each(choices)('without an answer to %s, what was chosen before stands', async (_, choose) => {
  const { checkout, asked, add } = await openCheckout()
  await checkout.updateCustomerInfo(receiver)
  const before = checkout.state
  add(http.all('*/checkout/info', () => HttpResponse.error(), { once: true }))
  await choose(checkout)
  expect(checkout.state).toBe(before)
  expect(vi.mocked(showToastMessage).mock.calls).toEqual([['Có lỗi xảy ra. Vui lòng thử lại.']])
  await checkout.reload()
  const [first, last] = [asked()[1], asked().at(-1)]
  expect(last).toEqual({ ...first, req_customer_info: expect.objectContaining({ full_name: 'Lan' }) })
})

test('a quantity that the page couldn’t follow is shown before it can be ordered', async () => {
  const { checkout, asked, add } = await openCheckout()
  add(http.all('*/checkout/info', () => HttpResponse.error(), { once: true }))
  await checkout.updateProductQuantity(lineOf(0, 3), { isLast: false })
  expect(checkout.state.checkoutInfo?.products?.[0]?.quantity).toBe(1)
  expect(await checkout.saveOrder()).toBe(undefined)
  expect([checkout.state.checkoutInfo?.products?.[0]?.quantity, asked('save-order')]).toEqual([3, []])
  expect(vi.mocked(showToastMessage).mock.lastCall?.[0]).toBe('Cập nhật giá sản phẩm thành công')
  expect(await checkout.saveOrder()).toMatchObject({ ok: true })
})

test('a quantity that the page couldn’t follow also shows with the next note', async () => {
  const { checkout, add } = await openCheckout()
  add(http.all('*/checkout/info', () => HttpResponse.error(), { once: true }))
  await checkout.updateProductQuantity(lineOf(0, 3), { isLast: false })
  await checkout.addNote(CustomerNote.make({ note: 'Gọi trước' }))
  expect(checkout.state.checkoutInfo?.products?.[0]?.quantity).toBe(3)
  expect(vi.mocked(showToastMessage).mock.lastCall?.[0]).toBe('Cập nhật giá thành công')
})

test('bought again, an order keeps the days of its deliveries when a quantity changes', async () => {
  const { checkout, asked } = await openCheckout()
  clearProductsSelected()
  const [, cold] = checkout.state.checkoutInfo?.deliveryProductsSections ?? []
  const time = cold?.deliveryTimes.findLast(({ isOffDay }) => !isOffDay)
  if (!cold || !time) throw new Error('The sandbox delivers all at once')
  await checkout.updateStationDeliveryTime(cold, time)
  await checkout.updateProductQuantity(lineOf(0, 2), { isLast: false })
  expect(asked().at(-1)?.req_delivery_products).toMatchObject({
    [cold.key]: { delivery_timestamp_selected: Number(time.deliveryTimestamp) },
  })
})

test('days of a package that the server doesn’t take aren’t ordered later', async () => {
  const { checkout, asked, add } = await openCheckout({ packageId: '', leadTimeList: [100] })
  add(http.all('*/checkout/info', () => HttpResponse.error(), { once: true }))
  await checkout.updateSavingDeliveryTime({ leadTimeList: [200] })
  await checkout.reload()
  expect(asked().map(({ is_package, req_package }) => [is_package, req_package])).toMatchObject([
    [true, { req_lead_time_list: [100] }],
    [true, { req_lead_time_list: [200] }],
    [true, { req_lead_time_list: [100] }],
  ])
})

test('choices made at once wait for one another, and each keeps the one before', async () => {
  const { checkout, asked } = await openCheckout()
  await Promise.all([checkout.addNote(CustomerNote.make({ note: 'Gọi trước' })), checkout.spendGlimro(10)])
  expect(asked().at(-1)).toMatchObject({ customer_note: { note: 'Gọi trước' }, req_glimro_amount: 1000 })
})

test('a product goes when the server agrees, and the page with the last one', async () => {
  const { checkout, moments, asked, add } = await openCheckout()
  add(http.post('*/api/v1/cart', () => HttpResponse.error(), { once: true }))
  await checkout.updateProductQuantity(lineOf(0, 0), { isLast: false })
  expect(asked()).toHaveLength(1)
  await checkout.updateProductQuantity(lineOf(0, 0), { isLast: false })
  expect(asked().at(-1)?.product_hashes).toEqual([goods[1]?.product_hash])
  await checkout.updateProductQuantity(lineOf(1, 0), { isLast: true })
  expect(moments).toEqual(['CheckoutEmptied'])
})

test('of the voucher sheet’s checkout only the voucher and the payment are taken', async () => {
  const { checkout, moments, asked } = await openCheckout()
  await checkout.spendGlimro(10)
  const sheet = (voucherCode: string, errorMessage = '') => ({
    customerNote: CustomerNote.make({ note: 'Của bảng mã' }),
    voucherInfo: VoucherInfo.make({ promotionVoucher: { voucherCode, errorMessage } }),
  })
  await checkout.addVoucher(sheet('TUOI20'), [])
  await checkout.addVoucher(sheet('HETHAN', 'Mã đã hết hạn.'), [String(goods[0]?.product_id)])
  const voucher = { promotion_voucher: { voucher_code: 'TUOI20' } }
  expect(asked().slice(-2)).toMatchObject([
    { current_voucher: voucher, req_glimro_amount: 1000, customer_note: { note: '' } },
    { current_voucher: voucher, product_hashes: [goods[1]?.product_hash] },
  ])
  await checkout.addVoucher(sheet(''), [String(goods[1]?.product_id)])
  expect([moments, checkout.reloadCart]).toEqual([['CheckoutEmptied'], true])
})

test('an order is saved only with a way to pay, and never twice', async () => {
  const { checkout, moments, asked } = await openCheckout()
  await checkout.changePaymentMethod(PaymentInfo.make(), undefined)
  await placeOrder(checkout)
  expect([checkout.state.isPaymentMethodRequired, moments]).toEqual([true, ['PaymentMethodMissing']])
  const [method] = checkout.state.checkoutInfo?.paymentInfo?.showPaymentMethods ?? []
  if (!method) throw new Error('The sandbox offers no way to pay')
  await checkout.changePaymentMethod(
    PaymentInfo.make({ currentPaymentMethod: { ...method, isSelected: true } }),
    undefined,
  )
  await Promise.all([placeOrder(checkout), placeOrder(checkout)])
  await placeOrder(checkout)
  expect(asked('save-order')).toHaveLength(1)
})
