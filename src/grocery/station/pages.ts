/*
 * Ties the names of the station pages to their code, their arguments and their results. The
 * declaration serves the compiler, which can then check what a caller passes to openPage and what
 * it gets back. The exported table serves the running program, which loads a page through it and
 * picks how the page appears.
 */
import type { PageEntries } from '@/grocery/base/grocery-pages'
import type { RouteOptions } from '@/platform/navigation/route'
import type { SearchAddressArguments, SearchAddressResult } from './address/search-address-page'
import type { StationDetailArguments } from './detail/station-detail-page'
import type { DetectLocationArguments } from './detect-location-page'
import type { FilterStationListArguments, FilterStationListResult } from './filter/filter-station-list-page'
import type { SearchStationArguments, StationChoice } from './search/search-station-page'

/**
 * Merges these names into the interface of the other module. The path must match that module's
 * own, or the names land elsewhere and openPage doesn't know them.
 */
declare module '@/grocery/base/grocery-pages' {
  interface Pages {
    /**
     * The same result as searchStation, because this page closes with the choice that the station
     * search gave it.
     */
    detectLocation: { arguments: DetectLocationArguments; result: StationChoice }
    searchStation: { arguments: SearchStationArguments; result: StationChoice }
    searchAddress: { arguments: SearchAddressArguments; result: SearchAddressResult }
    /** True when the buyer chooses the station. */
    StationDetailPage: { arguments: StationDetailArguments; result: true }
    FilterStationListPage: { arguments: FilterStationListArguments; result: FilterStationListResult }
    /**
     * Takes no arguments and gives nothing back; the buyer just reads it.
     */
    AvailableSupportStationPage: { arguments: Record<never, never>; result: undefined }
  }
}

const zoom: RouteOptions = { transition: 'material' }
const sheet: RouteOptions = { kind: 'sheet' }

/**
 * Each import sits inside a function, so a page's code is fetched when it is first loaded and not
 * with this table. With satisfies, the entries are checked while the export keeps its exact keys.
 */
export default {
  detectLocation: { load: () => import('./detect-location-page'), route: zoom },
  searchStation: { load: () => import('./search/search-station-page'), route: zoom },
  searchAddress: { load: () => import('./address/search-address-page'), route: zoom },
  ogPinMap: { load: () => import('@/address/map/pin-map-page'), route: zoom },
  StationDetailPage: { load: () => import('./detail/station-detail-page'), route: sheet },
  FilterStationListPage: { load: () => import('./filter/filter-station-list-page'), route: sheet },
  AvailableSupportStationPage: { load: () => import('./regions/available-station-page'), route: sheet },
  OnlineGroceryGuideLinePage: { load: () => import('./guideline/guideline-page'), route: sheet },
} satisfies PageEntries
