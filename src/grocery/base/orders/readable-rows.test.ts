import { expect, test, vi } from 'vitest'
import { CartAnswer } from '../cart/cart-entity'
import { CheckoutInfoEntity } from './checkout-info-entity'
import { CheckoutResultEntity } from './checkout-result-entity'

vi.mock('@/platform/report/report-error', () => ({ reportError: vi.fn() }))

test.each<[what: string, read: () => readonly unknown[]]>([
  [
    'a way to pay',
    () =>
      CheckoutInfoEntity.read({
        payment_info: { show_payment_methods: [{ payment_type: 3 }, 'x', { supported_banks: ['x'] }] },
      }).paymentInfo?.showPaymentMethods ?? [],
  ],
  [
    'a voucher',
    () =>
      CheckoutInfoEntity.read({
        voucher_info: { vouchers_available: [{ voucher_code: 'A' }, null, { action: '' }] },
      }).voucherInfo?.vouchersAvailable ?? [],
  ],
  [
    'a block below an order’s result',
    () => CheckoutResultEntity.read({ tracking_info: '', widgets: [{}, 'x', {}] }).widgets,
  ],
])('%s that can’t be read leaves the others', (_, read) => expect(read()).toHaveLength(2))

const line = { product_id: '7', quantity_in_cart: 2, final_price: 5000 }

test('what a line only shows costs nothing; a line that can’t be read can’t be left out of a cart', () => {
  const decorated = { ...line, list_label: ['x'], exceeded_limit_message: '', tracking_internal: 'x' }
  expect(CartAnswer.read({ available_products: [decorated] }).available).toMatchObject([
    { id: '7', finalPrice: 5000 },
  ])
  expect(() => CartAnswer.read({ available_products: [line, 'x'] })).toThrow()
})
