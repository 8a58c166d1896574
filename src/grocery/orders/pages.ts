/*
 * Adds `ogOrderList` to the grocery pages, with its types for callers and a dynamic import that
 * loads the page on demand.
 */
import type { PageEntries } from '@/grocery/base/grocery-pages'
import { OrderListArguments } from './list/order-list-arguments'

declare module '@/grocery/base/grocery-pages' {
  interface Pages {
    ogOrderList: { arguments: OrderListArguments; result: undefined }
  }
}

export default {
  ogOrderList: { read: OrderListArguments.read, load: () => import('./list/order-list-page') },
} satisfies PageEntries
