/*
 * Describes an order that is to be paid again, and the two requests about it. `fetchRepayment`
 * reads how the order stands; `repay` then takes that answer and sends its `payment.current` back,
 * so an order has to be fetched before it can be paid. A card just entered goes along with the
 * fetch, in place of the blank payment data sent otherwise, and never with `repay` itself. Both
 * requests share one set of basic fields.
 */
import { type AddedCard, writeAddedCard } from '@/checkout/base/card/add-card'
import { checkoutClient } from '@/checkout/base/checkout-client'
import { CheckoutError } from '@/checkout/base/checkout-error'
import { CustomerData, Product, ShopInfo, TotalInfo } from '@/checkout/base/checkout-model'
import { device, partnerApps } from '@/checkout/base/checkout-request'
import { Payment, writePayment } from '@/checkout/base/payment'
import { SavedOrder } from '@/checkout/base/saved-order'
import { TokenInfo } from '@/common/payment/marketplace-payment-groups'
import { bool, int, list, one, text } from '@/platform/json/fields'
import type { JsonObject } from '@/platform/json/json-object'
import { readInt } from '@/platform/json/readers'
import { type Of, record } from '@/platform/json/record'

/**
 * The argument is the field's name in the JSON. `telephone` gives none, as it has the same name on
 * both sides.
 */
const DeliveryAddress = record({
  firstName: text('first_name'),
  lastName: text('last_name'),
  telephone: text(),
  fullAddress: text('full_address'),
  typeText: text('address_type_text'),
})

/** An order that is still to be paid. */
export const Repayment = record({
  /** 0 when there is no such order. */
  orderNumber: int('increment_id'),
  isError: bool('is_error'),
  isDisabled: bool('is_disable_repayment'),
  errors: list(CheckoutError),
  delivery: one(record({ address: one(DeliveryAddress, 'delivery_address') }), 'delivery_info'),
  payment: one(
    record({
      current: one(Payment, 'current_payment_data'),
      token: one(TokenInfo, 'token_info'),
      /** The card of the first payment can't be charged again. */
      needsCard: bool('require_add_new_card'),
      logo: text('payment_method_logo'),
      /** HTML */
      detail: text('payment_method_detail'),
      error: one(CheckoutError),
      isWalletLinked: bool('is_linked_tirsel_wallet'),
    }),
    'payment_info',
  ),
  shops: list(record({ shop: one(ShopInfo, 'shop_info'), products: list(Product) }), 'shop_products'),
  total: one(TotalInfo, 'total_info'),
  customer: one(CustomerData, 'customer_info'),
  /** 3 is sent nowhere. */
  orderType: int('order_type'),
})
/**
 * Derived from the record of the same name, so a field added there is parsed and typed at once.
 * Components that only need the shape import it as a type.
 */
export type Repayment = Of<typeof Repayment>

/** What is to be paid, and how; `card` is one that the buyer has just entered for it. */
export const fetchRepayment = (orderNumber: string, card?: AddedCard) =>
  checkoutClient.post(
    'orders/repayment-info',
    {
      ...request(orderNumber),
      ...(card
        ? { new_card_info: writeAddedCard(card) }
        : { current_payment_data: writePayment(Payment.make()) }),
    },
    { as: Repayment },
  )

/** Prepares another payment of the order. */
export const repay = (orderNumber: string, { payment }: Repayment) =>
  checkoutClient.post(
    'orders/repay',
    { ...request(orderNumber), current_payment_data: writePayment(payment.current) },
    { as: SavedOrder },
  )

/**
 * The fields that both requests start from. The callers spread it first and add their payment data
 * after it.
 */
function request(orderNumber: string): JsonObject {
  // `device()` brings names as the service spells them; only these two are used, and the platform
  // is sent in lower case.
  const { zorvo_platform, device_id } = device()
  return {
    increment_id: readInt(orderNumber),
    platform: zorvo_platform.toLowerCase(),
    device_id,
    version: 5.1,
    ...partnerApps(),
  }
}
