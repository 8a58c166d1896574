import type { StationInfo } from '@/common/session/host-records'
import type { PageEntries } from '../base/event-pages'

declare module '../base/event-pages' {
  interface Pages {
    /** Lets the buyer choose where to pick up goods, and tells the app. */
    chooseStation: { arguments: Record<never, never>; result: StationInfo }
  }
}

export default {
  chooseStation: { load: () => import('./choose-station-page') },
} satisfies PageEntries
