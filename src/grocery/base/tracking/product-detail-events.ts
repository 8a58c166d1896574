/*
 * Tells Firebase of a product's page, and Tolmi too when the product is viewed or put into the
 * cart. Parameters are built by spreading the source, then the product, then what an event adds.
 * The pairs in `sourceInfo` are known only at the call, so the events that use them are put
 * together inside functions. There the pairs lie over the declared parameters as constants, and
 * the order of the spreads decides which value wins.
 */
import { selectedRegionId } from '../core/chosen-station'
import type { BasePromotion } from '../goods/card-records'
import { finalPriceToDisplayAtQuantity } from '../goods/product-display'
import type { BaseProduct } from '../goods/promotion-rules'
import type { TrackingInternal } from '../goods/tracking-internal'
import { event, type ValuesOf } from './event'
import { digits, number, orEmpty, shortLink, text, whenSet } from './parameters'
import { toFirebase, toTolmiNow } from './sinks'

/*
 * A product's own page. Its events tell how the buyer came: by what the page was opened with, and by the pairs in
 * `sourceInfo` ("source_page_id=og_home&source_position=3"), which win over the single values.
 */

const source = {
  source_page_id: text,
  source_block_id: text,
  source_item_type: text,
  source_position: text,
  source_icon: text,
  source_sub_icon_id: whenSet,
  station_code: text,
  region: selectedRegionId,
}
const item = { ...source, product_id: text, user_type: whenSet, final_price: digits, price: digits }

/** What only Tolmi hears. */
const details = {
  product_url: shortLink,
  product_cate: text,
  product_name: text,
  product_weight: number,
  promo_percent: number,
  product_img_src: orEmpty,
  glimro_earn: number,
  tag: text,
}

const viewed = {
  ...item,
  // Sent as capitalised words, which `String(isNew)` wouldn't give.
  is_new_user: (isNew: boolean) => (isNew ? 'True' : 'False'),
  partner_ref: whenSet,
}
/**
 * `source_algo` is declared for Tolmi alone; `parametersIn` keeps it from Firebase when it comes
 * as a pair.
 */
const viewedForTolmi = { ...item, partner_ref: whenSet, source_algo: text }
const viewedDetails = { ...details, cabinet_type: number }

type ViewItem = ValuesOf<typeof viewed & typeof viewedForTolmi & typeof viewedDetails>

/**
 * A pair replaces the function declared under its key, so with "source_position=7" the caller's
 * `sourcePosition` of '2' is never read. Tolmi's details are spread after the pairs and can't be
 * overridden by them; Firebase also gets pairs that aren't declared here.
 */
export function trackViewItem({ sourceInfo, ...values }: ViewItem & { sourceInfo: string }): void {
  const { forFirebase, forTolmi } = parametersIn(sourceInfo)
  event(
    'og_view_item',
    toFirebase({ ...viewed, ...forFirebase }),
    toTolmiNow({ ...viewedForTolmi, ...forTolmi, ...viewedDetails }),
  )(values)
}

const added = { ...item, search_term: whenSet }
const addedForFirebase = { ...added, partner_ref: whenSet }
const addedForTolmi = { ...added, source_algo: text }

interface AddToCart extends ValuesOf<typeof addedForFirebase & typeof addedForTolmi & typeof details> {
  sourceInfo: string
  /** Where the host says the order comes from; wins over everything else. */
  orderSource: Readonly<Record<string, string>>
}

/**
 * `orderSource` comes last for both trackers and so beats the pairs and the declared parameters.
 * Tolmi's fixed quantity of 1 stands after the pairs, so only `orderSource` could replace it.
 */
export function trackViewItemAddToCart({ sourceInfo, orderSource, ...values }: AddToCart): void {
  const { forFirebase, forTolmi } = parametersIn(sourceInfo)
  event(
    'og_view_item_add_to_cart',
    toFirebase({ ...addedForFirebase, ...forFirebase, ...orderSource }),
    toTolmiNow({ ...addedForTolmi, ...forTolmi, ...details, quantity: 1, ...orderSource }),
  )(values)
}

/**
 * Asks for the product itself instead of its prices, because the final price is worked out from
 * the quantity.
 */
interface Adjust extends ValuesOf<typeof source> {
  product: BaseProduct & {
    readonly price: number
    readonly basePromotion?: BasePromotion | undefined
    readonly trackingInternal?: Pick<TrackingInternal, 'partnerRef'> | undefined
  }
  isIncrease: boolean
  quantity: number
  sourceInfo: string
}

/**
 * Works out the product's parameters first and declares them as constants, so only the source is
 * still read from `values`. The final price is the one displayed at the given quantity. `type` is
 * 'plus' even when the quantity becomes 1, where an ingredient's event says 'add'.
 */
export function trackViewItemAdjust({ product, isIncrease, quantity, sourceInfo, ...values }: Adjust): void {
  const adjusted = {
    ...source,
    product_id: product.id,
    quantity: String(quantity),
    final_price: String(finalPriceToDisplayAtQuantity(product, quantity)),
    price: String(product.price),
    type: isIncrease ? 'plus' : 'minus',
    partner_ref: whenSet(product.trackingInternal?.partnerRef),
  }
  event('og_view_item_adjust', toFirebase({ ...adjusted, ...parametersIn(sourceInfo).forFirebase }))(values)
}

export const trackViewItemShare = event('og_view_item_share', toFirebase({ product_id: text }))

/**
 * Sorts the pairs in two steps: `pid` and `mission_id` are dropped for both trackers, then
 * `source_api_session` and `source_algo` for Firebase as well. All other pairs pass through,
 * whatever their key.
 */
function parametersIn(sourceInfo: string) {
  const { pid, mission_id, ...forTolmi } = pairsOf(sourceInfo)
  const { source_api_session, source_algo, ...forFirebase } = forTolmi
  return { forFirebase, forTolmi }
}

/**
 * Reads a query into an object; an empty one gives no pairs, and of a repeated key the last value
 * stays.
 */
function pairsOf(query: string): Record<string, string> {
  try {
    // Called only because it throws on a malformed escape such as "%zz". `URLSearchParams`
    // wouldn't throw but keep the broken text as a value.
    decodeURIComponent(query)
  } catch {
    return {}
  }
  return Object.fromEntries(new URLSearchParams(query))
}
