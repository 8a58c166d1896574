/*
 * Tells Firebase and Tolmi of a page of dishes and of single dishes that are shown or clicked. The
 * last two share one delivery, so their parameters stay the same.
 */
import { event } from './event'
import { digits, text, whenSet } from './parameters'
import { toFirebaseAndTolmi } from './sinks'

const dish = toFirebaseAndTolmi({ page_id: text, dish_id: text, position: digits, block_id: whenSet })

export const trackDishView = event('og_dish_view', toFirebaseAndTolmi({ page_id: text }))
export const trackDishImpression = event('og_dish_impression', dish)
export const trackDishClick = event('og_dish_click', dish)
