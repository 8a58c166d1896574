/*
 * Tells Firebase and Tolmi of banners and popups on the home, under the same two event names.
 * Banners share one delivery with fixed parameters. A popup's parameters come with the server's
 * object, so its event is built and sent within each call.
 */
import type { JsonObject } from '@/platform/json/json-object'
import { selectedRegionId } from '../core/chosen-station'
import { event } from './event'
import { number, orEmpty } from './parameters'
import { toFirebaseAndTolmi } from './sinks'

const banner = toFirebaseAndTolmi({ name: orEmpty, position: number, region: selectedRegionId })

export const trackBannerImpression = event('og_banner_widget_impression', banner)
export const trackBannerClick = event('og_banner_widget_click', banner)

/* Popups of the home count as banners. What the server wants told of one wins over our own values. */

export const trackHomePopupImpression = (tracking: JsonObject): void =>
  event('og_banner_widget_impression', popup(tracking))()

/**
 * Spreading an empty text adds nothing, so without a button the parameter is missing. A `button`
 * in `tracking` comes later and wins.
 */
export const trackHomePopupClick = (tracking: JsonObject, { button = '' } = {}): void =>
  event('og_banner_widget_click', popup({ ...(button && { button }), ...tracking }))()

export const trackCloseHomePopup = (tracking: JsonObject): void =>
  trackHomePopupClick(tracking, { button: 'close_popup' })

/**
 * `tracking` has to stay last: even an empty region from the server replaces the chosen one.
 */
const popup = (tracking: JsonObject) =>
  toFirebaseAndTolmi({ page_id: 'og_home', region: selectedRegionId, ...tracking })
