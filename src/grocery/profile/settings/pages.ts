import type { PageEntries } from '@/grocery/base/core/page-types'

declare module '@/grocery/base/core/page-types' {
  interface Pages {
    ogSettingNotifications: { arguments: object; result: undefined }
  }
}

export default {
  ogSettingNotifications: { load: () => import('./setting-notifications-page') },
} satisfies PageEntries
