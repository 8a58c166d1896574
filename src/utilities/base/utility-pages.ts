import { type PageCallOf, type PageEntriesOf, wingPages } from '@/platform/navigation/wing-pages'
import type { Checkout } from './frame/checkout'

/**
 * What the wing's pages, sheets and popups are opened with and closed with. Every feature adds its own beside the
 * entries in its `pages.ts`. Here stand those that links lead to; their features bring the entries.
 */
export interface Pages {
  utilitiesHome: { arguments: object; result: undefined }
  /** A service among the others of its group. `path` is its word in the link. */
  serviceHome: { arguments: { path: string; link: string }; result: undefined }
  /** For services that this version doesn't have. */
  serviceMissing: { arguments: { path: string }; result: undefined }
  confirmPayment: { arguments: { checkout: Checkout }; result: undefined }
  /** `tab` is that of a group of services: "billing", "ticket", … */
  orderHistory: { arguments: { tab?: string }; result: undefined }
  orderDetail: { arguments: { orderId: string }; result: undefined }
}

/** `export default { … } satisfies PageEntries` in a feature's `pages.ts`. */
export type PageEntries = PageEntriesOf<Pages>
export type PageCall = PageCallOf<Pages>

export const { pageEntries, PageView, viewOf, fetchPage, openPage, openPageAlone, replacePage } =
  wingPages<Pages>(import.meta.glob<object>('/src/utilities/**/pages.ts', { eager: true, import: 'default' }))
