import type { IconEntity } from '@/grocery/base/goods/icons'
import type { PageEntries } from '@/grocery/base/grocery-pages'
import { bool, text } from '@/platform/json/fields'
import type { JsonObject } from '@/platform/json/json-object'
import { type Of, record } from '@/platform/json/record'

const SearchArguments = record({
  /** Is looked for at once. */
  q: text(),
  /** The address of a picture above the results; the station has one when it is absent. */
  pinHeader: text('pin_header'),
  sourcePageId: text('source_page_id'),
  isFromDeeplink: bool('is_from_deeplink'),
})

const ListingArguments = record({
  /** The category that is shown first. */
  iconId: text('icon_id'),
  /** The part of a category that is shown first. */
  tabId: text('tab_id'),
  /** The parameters that the servers want back with every request. */
  urlParams: text('url_params'),
  sourcePageId: text('source_page_id'),
  isFromDeeplink: bool('is_from_deeplink'),
})

declare module '@/grocery/base/grocery-pages' {
  interface Pages {
    /** Answers a category that the buyer wants to see instead, if the search was opened from the categories. */
    ogSearch: { arguments: Partial<Of<typeof SearchArguments>>; result: IconEntity }
    ogListing: { arguments: Partial<Of<typeof ListingArguments>>; result: undefined }
    /** The parameters of the link choose the dishes. */
    ogDishList: { arguments: { parameters?: JsonObject }; result: undefined }
    /** What a dish needs, to be put into the cart: a sheet above the page that names it. */
    WidgetDishProductBottomSheet: {
      arguments: { dishId: string; dishName: string; pageId: string; sourcePageId?: string }
      result: undefined
    }
    /** The parameters of the link choose the products. */
    PackGroupBottomSheet: { arguments: { parameters: JsonObject }; result: undefined }
  }
}

export default {
  ogSearch: { read: SearchArguments.read, load: () => import('./search/search-product-page') },
  ogListing: { read: ListingArguments.read, load: () => import('./categories/cate-products-page') },
  ogDishList: {
    read: (parameters) => ({ parameters }),
    load: () => import('./dishes/dish-list-page'),
  },
  WidgetDishProductBottomSheet: {
    load: () => import('./dishes/dish-product-bottom-sheet'),
    route: { kind: 'sheet', barrier: 'rgb(0 0 0 / 40%)' },
  },
  ProductBottomSheet: {
    load: () => import('./dishes/dish-product-sheet'),
    route: { kind: 'sheet', barrier: 'rgb(0 0 0 / 40%)' },
  },
  PackGroupBottomSheet: {
    read: (parameters) => ({ parameters }),
    load: () => import('./pack-groups/pack-group-bottom-sheet'),
    route: { kind: 'sheet' },
  },
} satisfies PageEntries
