import type { PageEntries } from '../base/event-pages'
import { fetchFirstLayout } from '../base/page/event-page-api'

declare module '../base/event-pages' {
  interface Pages {
    /** A page that marketing has composed of blocks. */
    eventPage: {
      arguments: {
        eventKey: string
        url?: string
        layout?: unknown
        /** The server's layout, which is asked for as the page opens. */
        answer?: ReturnType<typeof fetchFirstLayout>
      }
      result: undefined
    }
  }
}

export default {
  eventPage: {
    prepare: (page) => ({ answer: fetchFirstLayout(page) }),
    load: () => import('./event-page'),
  },
} satisfies PageEntries
