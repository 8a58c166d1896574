import { type PageCallOf, type PageEntriesOf, wingPages } from '@/platform/navigation/wing-pages'

/**
 * What the wing's pages, sheets and popups are opened with and closed with. Every feature adds its own beside the
 * entries in its `pages.ts`:
 *
 *     declare module '@/grocery/base/grocery-pages' {
 *       interface Pages {
 *         ogProductDetail: { arguments: ProductDetailArguments; result: undefined }
 *       }
 *     }
 */
// biome-ignore lint/suspicious/noEmptyInterface: the features fill it
export interface Pages {}

/** `export default { … } satisfies PageEntries` in a feature's `pages.ts`. */
export type PageEntries = PageEntriesOf<Pages>
export type PageType = keyof Pages
export type ArgumentsOf<T extends PageType> = Pages[T]['arguments']
export type ResultOf<T extends PageType> = Pages[T]['result']
export type PageCall = PageCallOf<Pages>

export const {
  pageEntries,
  PageView,
  prepared,
  openFirst,
  fetchPage,
  hasPage,
  readParameters,
  openPage,
  replacePage,
  openPageAlone,
  push,
  pushReplace,
  popUntil,
} = wingPages<Pages>(import.meta.glob<object>('/src/grocery/**/pages.ts', { eager: true, import: 'default' }))

/** For pages that can't stay themselves: the home stands in for one that this build lacks. */
export const pageOrHome = (call?: PageCall): PageCall =>
  call && hasPage(call.page) ? call : { page: 'ogHomeV2', args: {} }
