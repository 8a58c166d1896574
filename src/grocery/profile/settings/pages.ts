/*
 * Adds the notification settings page to the grocery's pages, with its module imported when `load`
 * is called.
 */
import type { PageEntries } from '@/grocery/base/grocery-pages'

declare module '@/grocery/base/grocery-pages' {
  interface Pages {
    ogSettingNotifications: { arguments: object; result: undefined }
  }
}

export default {
  ogSettingNotifications: { load: () => import('./setting-notifications-page') },
} satisfies PageEntries
