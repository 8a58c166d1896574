/*
 * Declares the events of the cart, nearly all for Firebase. A view of the cart is told to Tolmi by
 * a function of its own under the same event name, so both functions have to be called for both
 * trackers to hear of it.
 */
import { event } from './event'
import { digits, given, hostRegionId, number, text } from './parameters'
import { toFirebase, toTolmi } from './sinks'

/**
 * `digits` sends the quantity as text: 3 becomes "3".
 */
const cart = { quantity: digits, source_page_id: text }

export const trackViewCart = event('og_view_cart', toFirebase(cart))

/** The same for Tolmi, with all that lies in the cart. */
export const trackViewCartInternal = event(
  'og_view_cart',
  toTolmi({ ...cart, products: given<readonly object[]>, region: hostRegionId, total_amount: number }),
)

export const trackViewCartShopNow = event('og_view_cart_shop_now', toFirebase({}))
export const trackViewCartRemovePopup = event('og_view_cart_remove_popup', toFirebase({}))
export const trackCartRemoveButton = event('og_view_cart_remove_button', toFirebase({ button_name: text }))
