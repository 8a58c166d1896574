/*
 * Registers the four flight search pages under their names with the utilities' page table. The
 * module declaration gives two of them typed arguments and results, so a caller that opens one is
 * checked by the compiler.
 */
import type { StationChoice, TripStations } from '../../base/station-picker/station-choice'
import type { PageEntries } from '../../base/utility-pages'
import type { Airport } from '../airport'
import type { FlightFilters } from './flight-filters'
import type { FiltersPageProps } from './flight-filters-page'

declare module '../../base/utility-pages' {
  interface Pages {
    /** Where the flight begins and ends. */
    flightAirports: {
      arguments: { choice: StationChoice<Airport>; isInternational: boolean }
      result: TripStations<Airport>
    }
    /** Narrows the flights on show; answers what is chosen. */
    flightFilters: { arguments: FiltersPageProps; result: FlightFilters }
  }
}

/**
 * Dynamic imports keep a page's code out of the first bundle until its loader runs.
 */
export default {
  flightHome: { load: () => import('./flight-home-page') },
  flightAirports: { load: () => import('./airports-page') },
  flightList: { load: () => import('./flight-list-page') },
  flightFilters: { load: () => import('./flight-filters-page'), route: { transition: 'up' } },
} satisfies PageEntries
