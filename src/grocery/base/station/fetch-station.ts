/*
 * Asks the grocery's status service for a station's configuration and reads the answer into one
 * record of banners, menus, texts and the station itself. An empty code is treated like none, so
 * both fall back to stationCode() in the query.
 */
import { bool, list, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { stationCode } from '../core/chosen-station'
import { groceryStatusClient } from '../core/grocery-client'
import { HeaderBanner } from '../goods/header-banner'
import { nested } from '../goods/product-fields'
import { HomeAnnoucement } from './home-annoucement'
import { HomeStation } from './home-station'

/**
 * One shape for two places: the entries of home_dropdown and the single header_bar_button are both
 * read with it.
 */
const HomeDropDown = record({
  title: text(),
  icon: text(),
  deepLink: text('deep_link'),
  type: text(),
  badgeImage: text('badge_image'),
})

/** A station with what the grocery shows there. */
export const StationEntity = record({
  station: nested(HomeStation, 'station_info'),
  walletTooltip: text('wallet_tooltip'),
  isGrelbyWalletDisable: bool('is_grelbywallet_disable'),
  feedbackMenu: nested(record({ link: text(), text: text() }), 'feedback'),
  headerBanners: list(nested(HeaderBanner), 'banners'),
  announcement: nested(HomeAnnoucement, 'home_announcement'),
  /** Shown in the search page's field. */
  pinHeader: text('pin_header'),
  algo: text(),
  dropDowns: list(nested(HomeDropDown), 'home_dropdown'),
  headerBarButton: nested(HomeDropDown, 'header_bar_button'),
})
/**
 * Drawn from the record above, so a field added there appears in the type without a second edit.
 */
export type StationEntity = Of<typeof StationEntity>

/** All about a station; without a code, about the buyer's own one. */
export const fetchStation = (code = '') =>
  groceryStatusClient.get('/config/app', {
    query: { station_code: code || stationCode() },
    as: StationEntity,
  })
