import { bool, int, list, strict, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { nested } from '../goods/product-fields'

/** A button of a popup: `value` says what it does. */
export const CartPopUpAction = record({
  label: text(),
  value: text(),
  position: int(),
  metadata: strict.one(
    record({
      productHashes: list(text(), 'product_hashes'),
      cabinetType: int('cabinet_type'),
      deliveryTime: text('delivery_time'),
    }),
  ),
})
export type CartPopUpAction = Of<typeof CartPopUpAction>

/** What the server wants the buyer to decide; the message is HTML. */
export const CartPopUp = record({
  title: text(),
  message: text(),
  image: text(),
  type: text(),
  isSelectProductNewBuyer: bool('is_select_product_new_buyer'),
  actions: list(nested(CartPopUpAction), 'action'),
})
export type CartPopUp = Of<typeof CartPopUp>

/** How a popup is shown; not at all without a button, unless it only asks for the new buyer's product. */
export function popupType(
  popup: CartPopUp,
): 'selectProductBottomSheet' | 'centerDialog' | 'updateCartBottomSheet' | undefined {
  if (popup.isSelectProductNewBuyer) return 'selectProductBottomSheet'
  if (popup.actions.length === 0) return undefined
  return popup.type === 'popup' ? 'centerDialog' : 'updateCartBottomSheet'
}

/** What stands between the ticked products and the checkout. */
export const CartVerifyCheckout = record({
  cartPopup: nested(CartPopUp, 'cart_popup'),
  isSuccess: text('is_success'),
  cartProductMessages: list(
    nested(record({ hash: text(), messages: list(text()) })),
    'cart_product_messages',
  ),
})
export type CartVerifyCheckout = Of<typeof CartVerifyCheckout>

/** What the cart page does after a popup's action. */
export const CartAction = record({
  isLoadCart: bool('is_load_cart'),
  isLoadCartTotal: bool('is_load_cart_total'),
  isToCheckout: bool('is_to_checkout'),
})
export type CartAction = Of<typeof CartAction>

/** How far the cart is from a turn at the lucky wheel. */
export const LWCartInfo = record({
  type: text(),
  image: text(),
  remindMessage: text('remind_message'),
  successMessage: text('success_message'),
  needNmvOrderAmount: int('need_nmv_order_amount'),
})
export type LWCartInfo = Of<typeof LWCartInfo>

/** An order that waits for its payment. */
export const CartOrderPaymentEntity = record({
  badgeOrderStatus: nested(
    record({
      text: text(),
      textColor: text('text_color'),
      backgroundColor: text('background_color'),
    }),
    'badge_order_status',
  ),
  remainingTime: int('remaining_time'),
  remainingTimeText: text('remaining_time_text'),
  orderPaymentInfo: list(nested(record({ label: text(), value: text() })), 'order_payment_info'),
  productImages: list(text(), 'product_images'),
  button: nested(record({ label: text(), deepLink: text('deep_link') })),
})
export type CartOrderPaymentEntity = Of<typeof CartOrderPaymentEntity>
