/*
 * Adds the birthday page's arguments and result to the shared page types, and loads its code on
 * demand.
 */
import type { PageEntries } from '@/grocery/base/grocery-pages'

declare module '@/grocery/base/grocery-pages' {
  interface Pages {
    ogBirthdayUpdatingPage: { arguments: object; result: { isUpdated: boolean } }
  }
}

export default {
  ogBirthdayUpdatingPage: { load: () => import('./birthday-updating-page') },
} satisfies PageEntries
