/*
 * Registers the events home page, which takes no arguments, and imports its component only when it
 * is loaded.
 */
import type { PageEntries } from '../base/event-pages'

declare module '../base/event-pages' {
  interface Pages {
    /** The events that are on. */
    eventsHome: { arguments: Record<never, never>; result: undefined }
  }
}

export default {
  eventsHome: { load: () => import('./events-home-page') },
} satisfies PageEntries
