import { checkProductIsSelected } from '@/grocery/base/cart/saved-cart-totals'
import { type CheckoutInfoEntity, copyCheckoutInfo } from '@/grocery/base/orders/checkout-info-entity'
import type { CheckoutProduct } from '@/grocery/base/orders/checkout-product'
import { ReqCustomerInfo } from '@/grocery/base/orders/customer-records'
import { type CarrierDeliveryInfo, StationInfoEntity } from '@/grocery/base/orders/delivery-records'
import { PaymentInfo, PaymentMethodEntity } from '@/grocery/base/orders/payment-records'
import type { Repurchase } from '@/grocery/base/orders/repurchase'
import type { PromotionProductSelected } from '@/grocery/base/orders/reward-records'
import { VoucherInfo } from '@/grocery/base/orders/voucher-records'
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
}: Repurchase): CheckoutInfoEntity => ({
  productHashes: [...productHashes],
  stationInfo: StationInfoEntity.make({ stationCode }),
  reqCustomerInfo: ReqCustomerInfo.make({ ...customer, telephone: phone }),
  paymentInfo: PaymentInfo.make({ currentPaymentMethod: PaymentMethodEntity.make(paymentInfo) }),
  ignoreInvalidProduct: -1,
  isFromRepurchase: true,
})

/** The same checkout for the products that are left. */
export const withProducts = (
  shown: CheckoutInfoEntity,
  productHashes: readonly string[],
  isLeft: (line: CheckoutProduct) => boolean = ({ hash }) => productHashes.includes(hash),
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
    reqCustomerInfo: ReqCustomerInfo.make({ receiverId, fullName, telephone }),
  })

export const withPaymentMethod = (
  shown: CheckoutInfoEntity,
  chosen: PaymentInfo,
  before: PaymentInfo | undefined,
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
  const isLeft = ({ id }: CheckoutProduct) => !removedProductIds.includes(id)
  const left = shown.products?.filter((line) => !line.isReward && isLeft(line)) ?? []
  return copyCheckoutInfo(shown, {
    productHashes: left.map(({ hash }) => hash),
    deliveryProductsSections: sectionsWith(isLeft, shown),
    paymentInfo,
    voucherInfo: voucherInfo?.promotionVoucher.errorMessage ? undefined : voucherInfo,
  })
}

export const withoutVoucher = (shown: CheckoutInfoEntity): CheckoutInfoEntity =>
  copyCheckoutInfo(shown, { voucherInfo: VoucherInfo.make({ promotionVoucher: { voucherCode: '' } }) })

/** The sections with some of their products; those that lose all of them go, too. */
const sectionsWith = (
  isLeft: (line: CheckoutProduct) => boolean,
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

export const placeOf = (carrier: CarrierDeliveryInfo | undefined): Place =>
  carrier
    ? {
        addressId: String(carrier.addressIdSelected),
        stationCode: carrier.stationCode,
        deliveryTimestamp: carrier.deliveryTimestampSelected,
      }
    : nowhere

/** What the buyer takes from the cart's "buy together" campaigns, as the checkout knows it. */
export const promotionChoices = (choices: readonly object[]): readonly PromotionProductSelected[] =>
  choices.map(CartChoice.read)

const CartChoice = record({
  campaignId: or(maybe.int('campaign_id'), -1),
  productIds: list(text(), 'product_id_selected'),
})
