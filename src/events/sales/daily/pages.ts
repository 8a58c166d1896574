import type { PageEntries } from '../../base/event-pages'

declare module '../../base/event-pages' {
  interface Pages {
    /** The sale whose slots change every day. */
    dailySale: { arguments: { url: string }; result: undefined }
  }
}

export default {
  dailySale: { load: () => import('./daily-sale-page') },
} satisfies PageEntries
