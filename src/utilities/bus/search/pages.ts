import type { StationChoice, TripStations } from '../../base/station-picker/station-choice'
import type { PageEntries } from '../../base/utility-pages'
import type { FilterChoices, FilterItem } from '../bus-filters'
import type { BusOrder } from '../bus-order'
import type { BusStation } from '../bus-station'

declare module '../../base/utility-pages' {
  interface Pages {
    /** Where the trip begins and ends. */
    busStations: {
      arguments: { choice: StationChoice<BusStation> }
      result: TripStations<BusStation>
    }
    /** Narrows the trips of an order's search; answers what is chosen. */
    busFilters: { arguments: { order: BusOrder; choices: FilterChoices }; result: FilterChoices }
    /** Answers the ids of the operators that are chosen. */
    busOperators: {
      arguments: { operators: readonly FilterItem[]; chosen: readonly unknown[] }
      result: readonly unknown[]
    }
  }
}

export default {
  busHome: { load: () => import('./bus-home-page') },
  busStations: { load: () => import('./bus-stations-page') },
  busTrips: { load: () => import('./bus-trips-page') },
  busFilters: { load: () => import('./bus-filters-page'), route: { transition: 'up' } },
  busOperators: { load: () => import('./bus-operators-page'), route: { transition: 'up' } },
} satisfies PageEntries
