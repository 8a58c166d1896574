import type { PageEntries } from '../utility-pages'
import type { PickDatesArguments } from './pick-dates-page'
import type { ChosenDates } from './trip-dates'

declare module '../utility-pages' {
  interface Pages {
    /** Answers the days of a trip, once they are confirmed. */
    pickDates: { arguments: PickDatesArguments; result: ChosenDates }
  }
}

export default {
  pickDates: { load: () => import('./pick-dates-page') },
} satisfies PageEntries
