import type { PageEntries } from '../base/event-pages'
import { fetchBrands } from './brand-api'

declare module '../base/event-pages' {
  interface Pages {
    /** The page of one brand with its products. */
    brandHome: { arguments: { brandKey: string }; result: undefined }
    /** The brands of a category; 0 stands for all of them. */
    brands: {
      arguments: { categoryId: number; firstPage?: ReturnType<typeof fetchBrands> }
      result: undefined
    }
  }
}

export default {
  brandHome: { load: () => import('./home/brand-home-page') },
  brands: {
    prepare: ({ categoryId }) => ({ firstPage: fetchBrands(categoryId, 1) }),
    load: () => import('./list/brands-page'),
  },
} satisfies PageEntries
