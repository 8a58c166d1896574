import { selectedRegionId } from '../core/chosen-station'
import { event, parametersOf } from './event'
import { given, number, orEmpty, text } from './parameters'
import { toGoogleAnalytics } from './sinks'

/* What Google Analytics hears of goods that are shown, chosen and bought. */

/** A product among others: `index` is its place in the list, -1 when nobody knows. */
export interface EcommerceItem {
  itemId: string
  itemName: string
  itemVariant?: string | undefined
  /** What the buyer saves with each unit. */
  discount: number
  index: number
  sourcePageId: string
  sourceBlockId?: string | undefined
  price: number
  quantity?: number
}

const items = (list: readonly EcommerceItem[]) => list.map(toTrackingJson)

export const trackViewItemList = event('view_item_list', toGoogleAnalytics({ project: 'grelby', items }))

export const trackAddToCart = event(
  'add_to_cart',
  toGoogleAnalytics({ currency: 'VND', value: number, coupon: '', project: 'grelby', items }),
)

export const trackEcommercePurchase = event(
  'purchase',
  toGoogleAnalytics({
    currency: 'VND',
    value: number,
    transaction_id: text,
    shipping: number,
    coupon: text,
    glimro_redeem: number,
    glimro: number,
    payment_type: text,
    project: 'grelby',
    items,
  }),
)

const item = {
  item_id: text,
  item_name: text,
  item_variant: orEmpty,
  affiliation: 'grelby',
  discount: number,
  index: number,
  location_id: selectedRegionId,
  price: number,
  quantity: given<number | undefined>,
}

const toTrackingJson = (values: EcommerceItem) => ({
  ...parametersOf(item, values),
  item_list_id: [values.sourceBlockId, values.sourcePageId].filter(Boolean).join('&'),
})
