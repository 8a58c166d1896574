import type { PageEntries } from '../base/event-pages'
import type { ShopVisit } from './base/shop'

declare module '../base/event-pages' {
  interface Pages {
    shopHome: { arguments: { visit: ShopVisit }; result: undefined }
    /** For links that name no shop. */
    missingShop: { arguments: object; result: undefined }
  }
}

export default {
  shopHome: { load: () => import('./page/shop-page') },
  missingShop: { load: () => import('./page/missing-shop-page') },
} satisfies PageEntries
