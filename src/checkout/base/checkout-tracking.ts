/*
 * Reports what the buyer sees and does in the checkout as tracking events. Nothing is stored here:
 * the events about the order take their values from the checkout's state at the moment of the
 * call, so a caller who wants the outcome of a request in them has to wait for its answer first. A
 * confirmation sends one event for the order and then one for each product, both from the same
 * state.
 */
import { fullNameOf } from '@/address/book/customer-address'
import { paymentMethodTracking } from '@/common/tracking/digital-goods/payment-names'
import { trackingEvent, trackingFirebaseEvent, trackingScreen } from '@/common/tracking/tracking-manager'
import { currentAddress } from './checkout-model'
import { type CheckoutState, checkout } from './checkout-session'
import { selectedVouchers } from './vouchers'

/** By which way the buyer came into the checkout. */
export function checkoutFlow({ model, isNewBuyer }: CheckoutState = checkout.state): string {
  // An e-voucher goes before the question of a new buyer. Until the first answer there is no order
  // type, and isNewBuyer alone decides.
  if (model?.orderType === '3') return 'e_voucher'
  return isNewBuyer ? 'new_user' : 'return_user'
}

/** The buyer has changed a part of the order; it has passed when the service took the change. */
export function trackChange(block: string, hasPassed: boolean): void {
  trackingFirebaseEvent('checkout_confirmation_block_interact', {
    action: 'change',
    block,
    flow: checkoutFlow(),
    status: hasPassed ? 'pass' : 'fail',
  })
}

/** The buyer sees the order ("view") or places it ("confirm"); each product is told apart. */
export function trackConfirmation(
  action: string,
  result?: { hasPassed: boolean; orderNumber: string },
): void {
  const { state } = checkout
  const { model } = state
  // Looks up the carrier chosen in the state, then the delivery time chosen in the answer. If
  // either is not found, shipping_hour is sent as the text 'null'.
  const deliveryTime = model?.shipping?.carriers
    .find(({ code }) => code === state.carrierCode)
    ?.deliveryTimes.find(({ id }) => id === model.shipping?.deliveryTimeId)
  // A card type is named in preference to the method. voucher is true when at least one selected
  // voucher has a value other than 0. Without a result, status and order_id are left out.
  trackingFirebaseEvent('checkout_confirmation', {
    action,
    shipping_method: shippingName(state.carrierCode),
    shipping_hour: deliveryTime?.shortName ?? 'null',
    payment_method: paymentMethodTracking(state.payment?.cardType || state.payment?.method || ''),
    voucher: Boolean(model?.vouchers && selectedVouchers(model.vouchers).some(({ value }) => value !== 0)),
    shop_id: state.launch.shopId,
    note: state.note !== '',
    flow: checkoutFlow(state),
    ...(result && { status: result.hasPassed ? 'pass' : 'fail', order_id: result.orderNumber }),
  })
  trackProducts(state)
}

/**
 * An order without products sends nothing.
 */
export function trackProducts({ products } = checkout.state): void {
  for (const { id, slotId, sourceBlockId, sourcePageId } of products) {
    trackingFirebaseEvent('checkout_confirmation_sku_check', {
      product_id: id,
      slot_id: slotId,
      source_block_id: sourceBlockId,
      source_page_id: sourcePageId,
    })
  }
}

/** The first step of a new buyer's checkout: they see the address form, and later go on from it. */
export function trackAddressStep(end?: { isSaved: boolean; hasPassed: boolean }): void {
  // Without end the form is merely seen: the action is 'view' and no status goes out.
  const step = { step: 1, action: end ? 'continue' : 'view' }
  if (!end) trackingScreen('checkout address addition newbuyer page')
  const result = end && { status: end.hasPassed ? 'pass' : 'fail' }
  const { model } = checkout.state
  // Filled in only after a pass and with a current address in the last answer; otherwise
  // address_input is skipped.
  const address = end?.hasPassed && model && currentAddress(model)
  if (address) {
    trackingFirebaseEvent('address_input', {
      buyer_name: fullNameOf(address),
      buyer_tel: address.telephone,
      buyer_street: address.street,
      buyer_city: '',
      buyer_ward: '',
    })
  }
  // Sent for a failed save too: { isSaved: true, hasPassed: false } gives this event and the next
  // one with 'fail', but no address_input.
  if (end?.isSaved) trackingFirebaseEvent('checkout_address_flow_add_new', { ...result })
  trackingFirebaseEvent('new_user_checkout_address', { ...step, ...result })
}

/**
 * Any carrier not named here, and also an empty code, is reported as 'standard'.
 */
function shippingName(carrierCode: string): string {
  if (carrierCode === 'ecom_shipping_shop_tavix') return 'shop_shipping'
  const isInstant = ['ecom_shipping_dispatch_instant', 'ecom_shipping_zorvo_instant'].includes(carrierCode)
  return isInstant ? 'rocket_3h' : 'standard'
}

/** An event of the older kind. */
export const trackTouch = (actionName: string): void =>
  trackingEvent({ groupName: 'Checkout_Group', sourceName: 'Checkout', actionName, label: 'touch' })
