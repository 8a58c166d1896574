import type { PageEntries } from '../../base/event-pages'

declare module '../../base/event-pages' {
  interface Pages {
    /** The sale whose slots change every few hours. */
    flashSale: { arguments: { url: string }; result: undefined }
  }
}

export default {
  flashSale: { load: () => import('./flash-sale-page') },
} satisfies PageEntries
