import { type PageEntriesOf, wingPages } from '@/platform/navigation/wing-pages'

/**
 * What the wing's pages are opened with and closed with. Every feature adds its own beside the entries in its
 * `pages.ts`:
 *
 *     declare module '@/storefront/base/storefront-pages' {
 *       interface Pages {
 *         search: { arguments: object; result: undefined }
 *       }
 *     }
 */
// biome-ignore lint/suspicious/noEmptyInterface: the features fill it
export interface Pages {}

/** `export default { … } satisfies PageEntries` in a feature's `pages.ts`. */
export type PageEntries = PageEntriesOf<Pages>

export const { PageView, openPage, replacePage } = wingPages<Pages>(
  import.meta.glob<object>('/src/storefront/**/pages.ts', { eager: true, import: 'default' }),
)
