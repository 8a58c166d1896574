import type { PageEntries } from '../base/storefront-pages'

declare module '@/storefront/base/storefront-pages' {
  interface Pages {
    /** Finds products in shops near the buyer. */
    search: { arguments: object; result: undefined }
  }
}

export default {
  search: { load: () => import('./search-page') },
} satisfies PageEntries
