/*
 * Tells Firebase, and no other sink, what the buyer does with the profile and orders. Each
 * function is made by `event` from a name and a parameter table, where a plain string such as
 * "og_home" is a fixed value and a function forms one from what the caller gives.
 */
import { event } from './event'
import { orEmpty, orNull, text } from './parameters'
import { toFirebase } from './sinks'

/* The buyer's profile and orders. */

export const trackViewProfile = event('og_profile', toFirebase({ source_page_id: 'og_home', rank: text }))

export const trackMyOrderList = event('og_my_order', toFirebase({ tab_id: text, source_tab_id: orNull }))
export const trackOrderDetail = event('og_order_detail', toFirebase({ tab_id: text, order_number: orEmpty }))
export const trackCancelOrder = event('og_order_cancel', toFirebase({ time: text }))

export const trackBuyNow = event('og_buy_now', toFirebase({ tab_id: text }))
export const trackBuyAgain = event('og_buy_again', toFirebase({ order_number: text, page_id: text }))
export const trackBuyAgainFail = event('og_buy_again_fail', toFirebase({ keyword: text, action: text }))

/**
 * One delivery serves both events below, because it gets the event name only when sending; a
 * parameter added here goes with both.
 */
const receiver = toFirebase({ receiver_name: text, receiver_phone: text })
export const trackReceiverStationChange = event('og_receiver_station_change', toFirebase({}))
export const trackReceiverInfoChange = event('og_receiver_info_change', receiver)
export const trackReceiverInfoChangeConfirm = event('og_receiver_info_change_confirm', receiver)
