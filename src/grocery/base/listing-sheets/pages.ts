/*
 * Maps page names to loaders and routes. Each sheet's module is imported only when its load
 * function runs, and all three open as sheets.
 */
import type { PageEntries } from '@/grocery/base/grocery-pages'

/** What lists of products open above themselves. */
export default {
  BottomSheetPromotionApplier: {
    load: () => import('./bottom-sheet-promotion-applier'),
    route: { kind: 'sheet' },
  },
  BottomSheetSelectProduct: {
    load: () => import('./bottom-sheet-select-product'),
    route: { kind: 'sheet' },
  },
  SuggestionProductsSheet: {
    load: () => import('../suggestions/suggestion-products-sheet'),
    route: { kind: 'sheet' },
  },
} satisfies PageEntries
