/*
 * Reports the buyer's way through the shop, from the home page over tabs to the cart and checkout.
 * Firebase hears of every event here, Tolmi only of the home page and of tab changes.
 */
import { removeAccents } from '@/platform/format/search-text'
import { selectedRegionId, stationCode } from '../core/chosen-station'
import { event, type ValuesOf } from './event'
import { number, text, whenSet } from './parameters'
import { toFirebase, toTolmi, toTolmiNow, trackId } from './sinks'

/* The ways through the shop, from the home to the cart. */

const home = {
  user_type: whenSet,
  station_code: stationCode,
  source_page_id: text,
  platform: 'android',
  region: selectedRegionId,
}
/**
 * Both sinks skip this event while the region is empty.
 */
export const trackHome = event('og_home', toFirebase(home), toTolmi({ ...home, algo: whenSet }))

const tab = {
  tab_name: text,
  icon_name: text,
  type: text,
  station_code: stationCode,
  region: selectedRegionId,
  position: number,
  page_id: whenSet,
  icon_id: whenSet,
}
/**
 * The Firebase sink adds the track id itself, but `toTolmiNow` doesn't, so it is named here for
 * Tolmi. The tab name is worked out by `trackChangeTab`, which is why this function isn't
 * exported.
 */
const changeTab = event('og_change_tab', toFirebase(tab), toTolmiNow({ ...tab, track_id: trackId }))

/** A category or an icon that leads elsewhere; its name also goes as "thit_ca". */
export const trackChangeTab = (values: Omit<ValuesOf<typeof tab>, 'tabName'>): void =>
  changeTab({ ...values, tabName: removeAccents(values.iconName).replaceAll(' ', '_').toLowerCase() })

const from = { page_id: text, station_code: stationCode }
export const trackOpenCart = event('og_open_cart', toFirebase(from))
export const trackCheckOut = event('og_check_out', toFirebase(from))

export const trackChangeStation = event('og_change_station', toFirebase({}))
export const trackInactiveStationPopup = event('og_inactive_station_popup', toFirebase({}))
export const trackInactiveStationPopupButton = event(
  'og_inactive_station_popup_button',
  toFirebase({ button_name: 'change_station' }),
)
