import { expect, test, vi } from 'vitest'
import { ProductFee } from '@/common/payment/fees'
import { RedeemCode } from '@/common/redeem/redeem-code'
import { fakeHost } from '@/platform/host/fake-host'
import { OrderDetail } from '../orders/order-detail'
import { lastOrdered, trackGoodsPurchase } from './track-goods-purchase'

test('a purchase tells its own fees and code, and none of another order', async () => {
  const host = fakeHost()
  const code = { ...RedeemCode.make({ amount: 4000 }), isFromConfirmCheckout: true, voucherType: undefined }
  const quote = ProductFee.make({ spFee: 1100, serviceFee: 500 })
  lastOrdered.update({ orderId: 'A', choice: { quote, code } })
  const order = {
    cashbackCode: 'CB4',
    pricePerItem: 20_000,
    quantities: 2,
    priceAfterPromo: 36_000,
    categoryName: 'Nước',
  }
  for (const id of ['A', 'B']) trackGoodsPurchase(OrderDetail.make({ ...order, id }))
  await vi.waitFor(() => expect(host.calls).toHaveLength(2))
  const same = { amount_before_promo: '40000', direct_discount_amount: '4000', item_name: 'Nước ' }
  expect(host.calls.map(({ argument }) => argument)).toMatchObject([
    [{ customTrackingData: { ...same, payment_fee: '1100', service_fee: '500', coupon_value: '4000' } }],
    [{ customTrackingData: { ...same, payment_fee: '0', service_fee: '0' } }],
  ])
})
