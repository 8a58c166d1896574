import type { PageEntries } from '@/grocery/base/core/page-types'

declare module '@/grocery/base/core/page-types' {
  interface Pages {
    ogBirthdayUpdatingPage: { arguments: object; result: { isUpdated: boolean } }
  }
}

export default {
  ogBirthdayUpdatingPage: { load: () => import('./birthday-updating-page') },
} satisfies PageEntries
