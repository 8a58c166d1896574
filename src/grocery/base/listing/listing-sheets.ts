import { openPage } from '@/grocery/base/grocery-pages'
import { loadedHere } from '@/platform/navigation/loaded-here'
import { isLogin, login } from '../core/buyer'
import type { ProductEntity } from '../goods/product-entity'
import { trackProductClick } from '../tracking/product-tracking'
import type { ListingPlace } from './listing-place'

/*
 * The sheets that a product's card opens. They belong to other features, which add them to their `pages.ts`.
 */

declare module '@/grocery/base/grocery-pages' {
  interface Pages {
    /** `params` ask for the products. */
    ProductBottomSheet: { arguments: { pageId: string; params: string }; result: undefined }
    /** `paths` are the requests for the suggestions. */
    SuggestionProductsSheet: {
      arguments: { paths: readonly string[]; pageId: string; sourcePageId: string }
      result: undefined
    }
    /** Closed with HTML about what was chosen. */
    ProductBuyTogetherSelectionPage: { arguments: { campaignId: number }; result: { message: string } }
    BuyAGetBSelection: {
      arguments: { campaignIds: readonly number[] }
      result: { changedSelection: boolean }
    }
  }
}

/** Shows products like one that is sold out. */
export async function openSimilarProducts(params: string, { pageId }: ListingPlace): Promise<void> {
  await openPage('ProductBottomSheet', { pageId, params })
}

/** Lets the buyer, once signed in, share the product for a reward. */
export async function startMission(
  product: ProductEntity,
  position: number,
  { pageId, sourcePageId }: ListingPlace,
): Promise<void> {
  if (!isLogin() && !(await login())) return
  trackProductClick({ product, position, pageId, sourcePageId, clickType: 'share_ruban' })
  const { content, deeplink, metaData: rawData } = product.sharedMission
  await loadedHere(import('../share/show-share-product'), (sheet) =>
    sheet.showShareProduct({ content, productId: product.id, deeplink, rawData }),
  )
}
