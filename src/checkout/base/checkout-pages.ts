import { type PageCallOf, type PageEntriesOf, wingPages } from '@/platform/navigation/wing-pages'

/** What the wing's pages are opened with and closed with. Every feature adds its own in its `pages.ts`. */
// biome-ignore lint/suspicious/noEmptyInterface: the features fill it
export interface Pages {}

/** `export default { … } satisfies PageEntries` in a feature's `pages.ts`. */
export type PageEntries = PageEntriesOf<Pages>
export type ArgumentsOf<T extends keyof Pages> = Pages[T]['arguments']
export type PageCall = PageCallOf<Pages>

export const { PageView, openFirst, fetchPage, openPage, replacePage, openPageAlone, popUntil } =
  wingPages<Pages>(import.meta.glob<object>('/src/checkout/**/pages.ts', { eager: true, import: 'default' }))
