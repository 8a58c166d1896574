/*
 * Takes sample products through the app's own checkout requests, to give tests a realistic
 * checkout or a saved order. The sample services must already answer when these functions are
 * called. orderGoods builds on checkOutGoods, and both pass each answer through `answered`, so a
 * failure stops the test at the step where it arose.
 */
import { type CheckoutInfoEntity, copyCheckoutInfo } from '@/grocery/base/orders/checkout-info-entity'
import { StationInfoEntity } from '@/grocery/base/orders/delivery-records'
import { getCheckoutInfo } from '@/grocery/base/orders/get-checkout-info'
import { PaymentInfo, PaymentMethodEntity } from '@/grocery/base/orders/payment-records'
import { saveOrder } from '@/grocery/base/orders/save-order'
import type { SavedOrder } from '@/grocery/base/orders/saved-order'
import { VoucherInfo } from '@/grocery/base/orders/voucher-records'
import type { Result } from '@/platform/result/result'
import { findGoods, quantitiesInCart } from '../answers/grocery/goods'

/** The checkout of two products at the buyer's station: 135.000đ of rice and 129.000đ of meat. */
export async function checkOutGoods(
  method?: Partial<PaymentMethodEntity>,
  voucherCode = '',
): Promise<CheckoutInfoEntity> {
  // Each product found is also put into the shared cart with a quantity of 1, which the sample
  // services go by. A name without a match is skipped silently, and the checkout then has fewer
  // products.
  const productHashes = ['Gạo thơm', 'Thăn bò'].flatMap((name) => {
    const [good] = findGoods(name)
    if (good) quantitiesInCart.set(good.product_id, 1)
    return good ? [String(good.product_hash)] : []
  })
  const stationInfo = StationInfoEntity.make({ stationCode: 'HN0042' })
  const request = { checkoutInfo: { productHashes, stationInfo }, isFirstLoad: true }
  const first = answered(await getCheckoutInfo(request))
  // Without a method the first answer is final, so a voucher code given alone has no effect.
  if (!method) return first
  const currentPaymentMethod = PaymentMethodEntity.make({ ...method, isSelected: true })
  // The method and the voucher are laid over the first answer and sent again, so that what is
  // returned is the services' answer to that choice and not a local guess. This second request
  // isn't marked as a first load.
  const checkoutInfo = copyCheckoutInfo(first, {
    paymentInfo: PaymentInfo.make({ currentPaymentMethod }),
    voucherInfo: VoucherInfo.make({ promotionVoucher: { voucherCode } }),
  })
  return answered(await getCheckoutInfo({ checkoutInfo }))
}

/** An order of these products that nobody has paid yet. */
export async function orderGoods(method?: Partial<PaymentMethodEntity>): Promise<SavedOrder> {
  return answered(await saveOrder({ checkoutInfo: await checkOutGoods(method) }))
}

/**
 * Turns a failed result into an exception that names its kind, so callers can go on with the bare
 * value.
 */
function answered<T>(answer: Result<T, { kind: string }>): T {
  if (!answer.ok) throw new Error(`The sample services answer: ${answer.failure.kind}`)
  return answer.value
}
