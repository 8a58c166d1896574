import type { PageEntries } from '../base/utility-pages'
import type { FlowerShop } from './flower-shop'

declare module '../base/utility-pages' {
  interface Pages {
    /** The florist's own site, where an order is put together. `shop` is loaded when it is absent. */
    flowerShop: { arguments: { link: string; shop?: FlowerShop }; result: undefined }
  }
}

export default {
  flowerShop: { load: () => import('./flower-shop-page') },
} satisfies PageEntries
