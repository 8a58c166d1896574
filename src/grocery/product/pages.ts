import { isUnderWay } from '@/grocery/base/cart/quantity-requests'
import { selectedRegionId } from '@/grocery/base/core/chosen-station'
import { requestProduct } from '@/grocery/base/goods/request-product'
import type { PageEntries } from '@/grocery/base/grocery-pages'
import { bool, raw, text } from '@/platform/json/fields'
import { type Field, type Of, record } from '@/platform/json/record'

/** Only the wing's own pages tell a number: a link from outside must not change the cart. */
const ownNumber = (key: string): Field<number | undefined> => ({
  key,
  read: (value) => (typeof value === 'number' ? value : undefined),
  write: (value) => value,
})

const ProductDetailArguments = record({
  productId: text('product_id'),
  /** How many units the list showed that the buyer comes from. */
  quantityInCart: ownNumber('quantity_in_cart'),
  /** The parameters that the servers want back with every request. */
  urlParams: text('url_params'),
  /** The link with which the host opened the wing. */
  deeplink: text(),
  isFromDeeplink: bool('is_from_deeplink'),
  isFromBanner: bool('is_from_banner'),
  isFromLivestream: bool('is_from_livestream'),

  // How the buyer found the product, for analytics.
  sourcePageId: text('source_page_id'),
  sourceBlockId: text('source_block_id'),
  sourceItemType: text('source_item_type'),
  sourcePosition: raw('source_position'),
  sourceIcon: text('source_icon'),
  subIconId: text('sub_icon_id'),
  sourceAlgo: raw('source_algo'),
  sourceInfo: text('source_info'),
  stationCode: text('station_code'),
  userType: text('user_type'),
  searchTerm: text('search_term'),
})

declare module '@/grocery/base/grocery-pages' {
  interface Pages {
    ogProductDetail: {
      arguments: Partial<Of<typeof ProductDetailArguments>> & {
        productId: string
        /** Lists tell these, too; the page asks for itself. */
        totalItems?: number
        totalPrice?: number
        categoryId?: number | undefined
        /** The product itself, which is asked for as the page opens. */
        answer?: ReturnType<typeof requestProduct>
      }
      result: undefined
    }
  }
}

export default {
  ogProductDetail: {
    read: ProductDetailArguments.read,
    // An answer that crosses a new quantity on its way may not know of it: the page asks later then.
    prepare: (args) =>
      isUnderWay(args.productId) ? {} : { answer: requestProduct({ ...args, regionId: selectedRegionId() }) },
    load: () => import('./page/product-detail-page'),
  },
} satisfies PageEntries
