import type { PageEntries } from '@/grocery/base/core/page-types'

declare module '@/grocery/base/core/page-types' {
  interface Pages {
    /** Closes with 1 when the buyer has signed out. */
    ogProfile: { arguments: object; result: 1 }
  }
}

export default {
  ogProfile: { load: () => import('./profile-page') },
} satisfies PageEntries
