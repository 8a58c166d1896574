import { checkProductIsSelected } from '@/grocery/base/cart/saved-cart-totals'
import { type CheckoutInfoEntity, copyCheckoutInfo } from '@/grocery/base/orders/checkout-info-entity'
import type { CheckoutProductEntity } from '@/grocery/base/orders/checkout-product-entity'
import { ReqCustomerInfoEntity } from '@/grocery/base/orders/customer-records'
import { type CarrierDeliveryInfoEntity, StationInfoEntity } from '@/grocery/base/orders/delivery-records'
import { PaymentInfoEntity, PaymentMethodEntity } from '@/grocery/base/orders/payment-records'
import type { RepurchaseEntity } from '@/grocery/base/orders/repurchase'
import type { PromotionProductSelectedEntity } from '@/grocery/base/orders/reward-records'
import { VoucherInfoEntity } from '@/grocery/base/orders/voucher-records'
import { list, maybe, or, text } from '@/platform/json/fields'
import { record } from '@/platform/json/record'

/*
 * Checkouts for the next request: copies of what the server said last, with a choice of the buyer's.
 */

interface Wanted {
  productHashes: readonly string[]
  stationCode: string
  isFromOnboarding: boolean
}

/** The first one: what is to be bought and where, or a kept checkout with what is still ticked in the cart. */
export function firstCheckout(
  { productHashes, stationCode, isFromOnboarding }: Wanted,
  kept?: CheckoutInfoEntity,
): CheckoutInfoEntity {
  const stationInfo = StationInfoEntity.make({ stationCode })
  return kept
    ? withProducts(copyCheckoutInfo(kept, { stationInfo }), productHashes, ({ id }) =>
        checkProductIsSelected(id),
      )
    : { productHashes: [...productHashes], stationInfo, isFromOnboarding }
}

/** An order that is bought again, for the same receiver and paid in the same way. */
export const repurchasedCheckout = ({
  productHashes,
  customerInfo: { phone, ...customer },
  paymentInfo,
  stationInfo: { stationCode },
}: RepurchaseEntity): CheckoutInfoEntity => ({
  productHashes: [...productHashes],
  stationInfo: StationInfoEntity.make({ stationCode }),
  reqCustomerInfo: ReqCustomerInfoEntity.make({ ...customer, telephone: phone }),
  paymentInfo: PaymentInfoEntity.make({ currentPaymentMethod: PaymentMethodEntity.make(paymentInfo) }),
  ignoreInvalidProduct: -1,
  isFromRepurchase: true,
})

/** The same checkout for the products that are left. */
export const withProducts = (
  shown: CheckoutInfoEntity,
  productHashes: readonly string[],
  isLeft: (line: CheckoutProductEntity) => boolean = ({ hash }) => productHashes.includes(hash),
): CheckoutInfoEntity =>
  copyCheckoutInfo(shown, {
    productHashes: [...productHashes],
    products: [],
    deliveryProductsSections: sectionsWith(isLeft, shown),
  })

export interface Receiver {
  receiverId: string
  fullName: string
  phone: string
}

export const withReceiver = (
  shown: CheckoutInfoEntity,
  { receiverId, fullName, phone: telephone }: Receiver,
): CheckoutInfoEntity =>
  copyCheckoutInfo(shown, {
    reqCustomerInfo: ReqCustomerInfoEntity.make({ receiverId, fullName, telephone }),
  })

export const withPaymentMethod = (
  shown: CheckoutInfoEntity,
  chosen: PaymentInfoEntity,
  before: PaymentInfoEntity | undefined,
): CheckoutInfoEntity =>
  copyCheckoutInfo(shown, {
    paymentInfo: { ...chosen, oldPaymentMethods: before?.currentPaymentMethod ?? chosen.oldPaymentMethods },
  })

/**
 * Takes from the voucher sheet its voucher and the payment, which depends on it. The rest of its checkout is without
 * points and rewards. A voucher that it refused leaves the present one.
 */
export function withVoucher(
  shown: CheckoutInfoEntity,
  { voucherInfo, paymentInfo }: CheckoutInfoEntity,
  removedProductIds: readonly string[],
): CheckoutInfoEntity {
  const isLeft = ({ id }: CheckoutProductEntity) => !removedProductIds.includes(id)
  const left = shown.products?.filter((line) => !line.isReward && isLeft(line)) ?? []
  return copyCheckoutInfo(shown, {
    productHashes: left.map(({ hash }) => hash),
    deliveryProductsSections: sectionsWith(isLeft, shown),
    paymentInfo,
    voucherInfo: voucherInfo?.promotionVoucher.errorMessage ? undefined : voucherInfo,
  })
}

export const withoutVoucher = (shown: CheckoutInfoEntity): CheckoutInfoEntity =>
  copyCheckoutInfo(shown, { voucherInfo: VoucherInfoEntity.make({ promotionVoucher: { voucherCode: '' } }) })

/** The sections with some of their products; those that lose all of them go, too. */
const sectionsWith = (
  isLeft: (line: CheckoutProductEntity) => boolean,
  { deliveryProductsSections = [] }: CheckoutInfoEntity,
) =>
  deliveryProductsSections
    .map((section) => ({ ...section, products: section.products.filter(isLeft) }))
    .filter(({ products }) => products.length > 0)

/** Where and when an order is delivered. */
export interface Place {
  addressId: string
  stationCode: string
  deliveryTimestamp: string
}

export const nowhere: Place = { addressId: '', stationCode: '', deliveryTimestamp: '' }

export const placeOf = (carrier: CarrierDeliveryInfoEntity | undefined): Place =>
  carrier
    ? {
        addressId: String(carrier.addressIdSelected),
        stationCode: carrier.stationCode,
        deliveryTimestamp: carrier.deliveryTimestampSelected,
      }
    : nowhere

/** What the buyer takes from the cart's "buy together" campaigns, as the checkout knows it. */
export const promotionChoices = (choices: readonly object[]): readonly PromotionProductSelectedEntity[] =>
  choices.map(CartChoice.read)

const CartChoice = record({
  campaignId: or(maybe.int('campaign_id'), -1),
  productIds: list(text(), 'product_id_selected'),
})
