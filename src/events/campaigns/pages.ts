import type { PageEntries } from '../base/event-pages'

declare module '../base/event-pages' {
  interface Pages {
    /** The sales of a group, each with its products. */
    campaigns: { arguments: { group: string; campaign?: string }; result: undefined }
  }
}

export default {
  campaigns: { load: () => import('./campaigns-page') },
} satisfies PageEntries
