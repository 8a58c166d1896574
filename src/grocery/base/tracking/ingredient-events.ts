/*
 * Declares the events of the suggested ingredients: the section is viewed, or one of them is
 * shown, clicked or changed in quantity. The parameters grow by spreading, from the place to the
 * ingredient to what a single event adds. For an impression and a change, Tolmi gets a larger
 * object of its own.
 */
import { selectedRegionId } from '../core/chosen-station'
import { event, type ValuesOf } from './event'
import { digits, number, orEmpty, quantityChange, shortLink, text, whenSet } from './parameters'
import { toFirebase, toFirebaseAndTolmi, toTolmi, trackId } from './sinks'

/* The ingredients that a product's page suggests. */

const place = {
  parent_product_id: orEmpty,
  parent_position: '',
  // In seconds for Firebase; Tolmi's events get their own.
  client_time: () => Math.floor(Date.now() / 1000),
  widget_title: orEmpty,
  page_id: 'og_product_detail',
}

const ingredient = {
  ...place,
  product_id: text,
  final_price: digits,
  price: digits,
  position: digits,
  block_id: text,
  item_type: text,
}

export const trackIngredientsView = event(
  'og_widget_ingredients_view',
  toFirebaseAndTolmi({ ...place, block_id: '' }),
)

/**
 * The region is added here and for a change of quantity; the view and the click are declared
 * without one.
 */
const seen = { ...ingredient, region: selectedRegionId }
export const trackIngredientsImpression = event(
  'og_widget_ingredients_impression',
  toFirebase(seen),
  toTolmi({ ...seen, track_id: trackId, algo: whenSet }),
)

export const trackIngredientsClick = event('og_widget_ingredients_click', toFirebaseAndTolmi(ingredient))

const adjusted = { ...ingredient, type: text, region: selectedRegionId }
const adjustedProduct = {
  ...adjusted,
  track_id: trackId,
  tag: whenSet,
  product_url: (link: string) => whenSet(shortLink(link)),
  product_cate: whenSet,
  product_name: whenSet,
  product_weight: number,
  promo_percent: number,
  product_img_src: whenSet,
  quantity: number,
}
/**
 * Kept inside the module because it would accept any text as `type`; callers use
 * `trackIngredientsAdjust`, which works it out.
 */
const adjust = event('og_widget_ingredients_adjust', toFirebase(adjusted), toTolmi(adjustedProduct))

type Adjust = Omit<ValuesOf<typeof adjustedProduct>, 'type'> & { isIncrease: boolean }

/**
 * Raising the quantity to 1 gives 'add', raising it to 2 gives 'plus', and lowering it gives
 * 'minus'. `isIncrease` is passed on as well but never sent, since only declared parameters are
 * read.
 */
export const trackIngredientsAdjust = (values: Adjust): void =>
  adjust({ ...values, type: quantityChange(values) })
