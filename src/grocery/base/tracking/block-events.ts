/*
 * Tells Firebase and Tolmi when a block of the home is shown or clicked. Both events use the same
 * pair of deliveries, so a parameter added here reaches both.
 */
import { selectedRegionId } from '../core/chosen-station'
import { event } from './event'
import { groupAccountId, orEmpty, text, whenSet } from './parameters'
import { toFirebase, toTolmi, trackId } from './sinks'

/* Blocks of the home: `trackBlockClick({ ...block.trackingInternal, pageId: 'og_home', title })`. */

const widget = {
  user_type: whenSet,
  region: selectedRegionId,
  qelt_id: groupAccountId,
  page_id: text,
  block_id: orEmpty,
  title: orEmpty,
}
/**
 * `as const` keeps this a pair, which `event` needs to take the spread as its second and third
 * arguments.
 */
const toBoth = [toFirebase(widget), toTolmi({ ...widget, track_id: trackId, algo: whenSet })] as const

export const trackBlockImpression = event('og_widget_impression', ...toBoth)
export const trackBlockClick = event('og_widget_click', ...toBoth)
