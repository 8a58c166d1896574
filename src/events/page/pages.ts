import type { PageEntries } from '../base/event-pages'

declare module '../base/event-pages' {
  interface Pages {
    /** A page that marketing has composed of blocks. */
    eventPage: { arguments: { eventKey: string; url?: string; layout?: unknown }; result: undefined }
  }
}

export default {
  eventPage: { load: () => import('./event-page') },
} satisfies PageEntries
