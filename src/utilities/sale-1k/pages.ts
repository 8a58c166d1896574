/*
 * Adds the sale's pages to the shared utility pages: the augmentation types what each page is
 * opened with and gives back, and the default export loads its code on demand. A new page needs an
 * entry in both.
 */
import type { Category } from '../base/catalogue/category'
import type { PageEntries } from '../base/utility-pages'

declare module '../base/utility-pages' {
  interface Pages {
    /** `inviteCode` is a friend's, by whose link the buyer came. */
    saleProduct: { arguments: { slug: string; category: Category; inviteCode?: string }; result: undefined }
    saleWinners: { arguments: object; result: undefined }
    saleInviters: { arguments: object; result: undefined }
  }
}

export default {
  saleProduct: { load: () => import('./product/product-page') },
  saleWinners: { load: () => import('./boards/winners-page') },
  saleInviters: { load: () => import('./boards/inviters-page') },
} satisfies PageEntries
