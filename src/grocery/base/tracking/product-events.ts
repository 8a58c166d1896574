/*
 * Sends product clicks, impressions and quantity changes to Firebase and Tolmi. Each table pairs a
 * parameter with the function that forms its value, and callers give the same names in camel case,
 * so `productId` becomes `product_id`. Station and region come from the chosen station, not from
 * the caller. The tables build on one another by spreading, so a change in `listed` reaches both
 * impressions and adjustments.
 */
import { selectedRegionId, stationCode } from '../core/chosen-station'
import { event, type ValuesOf } from './event'
import { digits, given, number, orEmpty, quantityChange, shortLink, text, whenSet } from './parameters'
import { toFirebase, toTolmi, toTolmiNow } from './sinks'

/*
 * Products in lists, told by single values. Where there is a product record, call product-tracking.ts.
 */

export type ClickType =
  | 'click_product'
  | 'share_ruban'
  | 'share_ruban_bottom_sheet'
  | 'click_qr_icon'
  | 'click_qr_download_image'
  | 'click_qr_share'

/**
 * A zero is kept: 0 goes as "0", and only a missing number stays undefined.
 */
const digitsWhenGiven = (value?: number) => value?.toString()

const click = {
  product_id: whenSet,
  quantity: digitsWhenGiven,
  final_price: digitsWhenGiven,
  price: digitsWhenGiven,
  position: digitsWhenGiven,
  page_id: whenSet,
  icon_name: whenSet,
  block_id: whenSet,
  item_type: whenSet,
  station_code: () => whenSet(stationCode()),
  source_page_id: whenSet,
  region: () => whenSet(selectedRegionId()),
  icon_id: whenSet,
  view_type: whenSet,
  parent_dish_id: whenSet,
  campaign_type: whenSet,
  // The default also covers an explicit undefined, which `trackProductClick` passes on when its
  // caller names no type.
  click_type: (type: ClickType = 'click_product') => type,
  sub_icon: whenSet,
  sub_icon_id: whenSet,
  button: whenSet,
}
/** A tap on a product, or on a button: `trackClick({ clickType: 'click_qr_share', button: 'Chia Sẻ' })`. */
export const trackClick = event(
  'og_click',
  toFirebase(click),
  toTolmiNow({ ...click, algo: whenSet, api_session: whenSet }),
)

const listed = {
  product_id: text,
  user_type: whenSet,
  final_price: digits,
  price: digits,
  position: digits,
  page_id: text,
  block_id: orEmpty,
  item_type: orEmpty,
  station_code: stationCode,
  source_page_id: orEmpty,
  region: selectedRegionId,
  icon_id: whenSet,
  view_type: whenSet,
  parent_dish_id: whenSet,
  partner_ref: whenSet,
  sub_icon: whenSet,
  sub_icon_id: whenSet,
}
const listedForTolmi = { algo: orEmpty, api_session: orEmpty }

/**
 * `given` keeps an empty search term, which an impression on the search page may have; elsewhere
 * the caller passes undefined and the parameter is left out.
 */
const impression = {
  ...listed,
  icon_name: whenSet,
  campaign_type: whenSet,
  search_term: given<string | undefined>,
}
/**
 * Both sinks drop this event while the region is empty.
 */
export const trackItemImpression = event(
  'og_item_impression',
  toFirebase(impression),
  toTolmi({ ...impression, ...listedForTolmi }),
)

const adjusted = { ...listed, quantity: digits, type: text, icon_name: orEmpty, search_term: whenSet }
const adjustedProduct = {
  ...adjusted,
  ...listedForTolmi,
  product_url: shortLink,
  product_cate: text,
  product_name: text,
  product_weight: number,
  promo_percent: number,
  product_img_src: text,
  tag: text,
}
const adjust = event('og_adjust', toFirebase(adjusted))
const adjustTolmi = event('og_adjust', toTolmi(adjustedProduct))

/**
 * Callers say `isIncrease` instead of the type, which `quantityChange` works out together with the
 * quantity: up to 1 is "add", up to 4 is "plus", down to 1 is "minus".
 */
type Adjust<Values> = Omit<Values, 'type'> & { isIncrease: boolean }

/** Another quantity, told to Firebase alone. */
export const trackAdjust = (values: Adjust<ValuesOf<typeof adjusted>>): void =>
  adjust({ ...values, type: quantityChange(values) })

export const trackAdjustTolmi = (values: Adjust<ValuesOf<typeof adjustedProduct>>): void =>
  adjustTolmi({ ...values, type: quantityChange(values) })
