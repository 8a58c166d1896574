import type { PageEntries } from '@/grocery/base/grocery-pages'

declare module '@/grocery/base/grocery-pages' {
  interface Pages {
    /** Closes with 1 when the buyer has signed out. */
    ogProfile: { arguments: object; result: 1 }
  }
}

export default {
  ogProfile: { load: () => import('./profile-page') },
} satisfies PageEntries
