import type { PageEntries } from '../../base/event-pages'

declare module '../../base/event-pages' {
  interface Pages {
    /** The daily sale as it was, with its slots above the categories. No address leads here. */
    oldDailySale: { arguments: { url?: string }; result: undefined }
  }
}

export default {
  oldDailySale: { load: () => import('./old-sale-page') },
} satisfies PageEntries
