import { type PageCallOf, type PageEntriesOf, wingPages } from '@/platform/navigation/wing-pages'

/**
 * What the wing's pages are opened with and closed with. Every feature adds its own beside the entries in its
 * `pages.ts`:
 *
 *     declare module '@/care/base/care-pages' {
 *       interface Pages {
 *         chats: { arguments: object; result: undefined }
 *       }
 *     }
 */
// biome-ignore lint/suspicious/noEmptyInterface: the features fill it
export interface Pages {}

/** `export default { … } satisfies PageEntries` in a feature's `pages.ts`. */
export type PageEntries = PageEntriesOf<Pages>
export type PageType = keyof Pages
export type PageCall = PageCallOf<Pages>

export const { PageView, hasPage, openPage, replacePage, popUntil } = wingPages<Pages>(
  import.meta.glob<object>('/src/care/**/pages.ts', { eager: true, import: 'default' }),
)
