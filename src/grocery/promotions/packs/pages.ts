/*
 * Registers the list and detail pages of the packs: how their arguments are read and how their
 * code is loaded.
 */
import type { PageEntries } from '@/grocery/base/grocery-pages'
import { text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

const listArguments = record({
  sourcePageId: text('source_page_id'),
  /** "purchased" opens with what the buyer has bought. */
  tab: text(),
})

const detailArguments = record({
  packageId: text('package_id'),
  /** The order that a bought pack belongs to. */
  orderNumber: text('order_number'),
  sourcePageId: text('source_page_id'),
})

/**
 * Merging these entries into Pages makes both names and their arguments known to the type checker
 * wherever pages are opened. Partial means that a page must cope with any argument left out.
 */
declare module '@/grocery/base/grocery-pages' {
  interface Pages {
    ogEconomyPackList: { arguments: Partial<Of<typeof listArguments>>; result: undefined }
    ogEconomyPackDetail: { arguments: Partial<Of<typeof detailArguments>>; result: undefined }
  }
}

/**
 * The dynamic imports keep a page's code out of the way until load is called.
 */
export default {
  ogEconomyPackList: { read: listArguments.read, load: () => import('./list/economy-pack-list-page') },
  ogEconomyPackDetail: {
    read: detailArguments.read,
    load: () => import('./detail/economy-pack-detail-page'),
  },
} satisfies PageEntries
