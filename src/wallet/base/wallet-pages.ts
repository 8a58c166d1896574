import { rootNavigator } from '@/platform/navigation/navigator'
import { type PageCallOf, type PageEntriesOf, wingPages } from '@/platform/navigation/wing-pages'

/**
 * What the wallet's pages, sheets and popups are opened with and closed with. Every feature adds its own beside the
 * entries in its `pages.ts`:
 *
 *     declare module '@/wallet/base/wallet-pages' {
 *       interface Pages {
 *         bank_linking: { arguments: object; result: undefined }
 *       }
 *     }
 *
 * The names are the wallet's routes: the app's links lead to some of them, see `launch/read-launch.ts`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: the features fill it
export interface Pages {}

/** `export default { … } satisfies PageEntries` in a feature's `pages.ts`. */
export type PageEntries = PageEntriesOf<Pages>
export type PageType = keyof Pages
export type PageCall = PageCallOf<Pages>

export const {
  pageEntries,
  PageView,
  hasPage,
  openPage,
  replacePage,
  openPageAlone,
  push,
  pushReplace,
  popUntil,
} = wingPages<Pages>(import.meta.glob<object>('/src/wallet/**/pages.ts', { eager: true, import: 'default' }))

/** Ends a flow at the wallet's home, also where a link had opened another page first. */
export function goHome(): void {
  const home = 'app_in_app_home'
  if (rootNavigator.state.some(({ name }) => name === home)) popUntil(home)
  else void openPageAlone(home)
}
