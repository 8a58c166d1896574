import { event } from './event'
import { text } from './parameters'
import { toFirebase } from './sinks'

/* Where an order goes, chosen on the way to its payment. */

export const trackShippingSwitch = event('og_shipping_switch', toFirebase({ switch_to: text }))
export const trackShippingAddInfo = event('og_shipping_add_info', toFirebase({ page_id: 'og_checkout' }))
export const trackShippingDeliveryInfo = event('og_shipping_delivery_info', toFirebase({}))

export const trackShippingInfoDeliveryView = event('og_shipping_info_delivery_view', toFirebase({}))
export const trackShippingInfoDeliveryFormView = event('og_shipping_info_delivery_form_view', toFirebase({}))
export const trackShippingInfoDeliveryAction = event(
  'og_shipping_info_delivery_action',
  toFirebase({ action: text }),
)
export const trackShippingInfoDeliveryConfirmation = event(
  'og_shipping_info_delivery_confirmation',
  toFirebase({ status: text }),
)

export const trackShippingInfoStationView = event('og_shipping_info_station_view', toFirebase({}))
/** `changeStation` tells whether the buyer has chosen another station since the checkout was opened. */
export const trackShippingInfoStationAction = event(
  'og_shipping_info_station_action',
  toFirebase({ change_info: text, change_station: (isChanged: boolean) => (isChanged ? 1 : undefined) }),
)
