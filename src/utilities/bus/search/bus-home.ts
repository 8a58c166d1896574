import { Cubit } from '@/platform/state/cubit'
import { TripForm } from '../../base/station-picker/trip-form'
import { tripIn } from '../../base/station-picker/trip-link'
import { type BusConfig, busConfig } from '../bus-config'
import { type FilterChoices, noChoices } from '../bus-filters'
import type { BusStation } from '../bus-station'
import { getBusStations, loadBusConfig } from '../buses-api'

/** The form of a search for trips, filled in from a link or from what the buyer has searched for before. */
export class BusHome extends Cubit<{ isLoading: boolean }> {
  readonly form = new TripForm<BusStation, undefined>(undefined)
  readonly #link: URL
  #linkFilters = noChoices

  constructor(link: URL) {
    super({ isLoading: true })
    this.#link = link
  }

  /** Answers whether the link tells all that a search needs. */
  async load(): Promise<boolean> {
    const [stations] = await Promise.all([getBusStations(), loadBusConfig()])
    if (this.isDisposed) return false
    const known = stations.ok ? stations.value : []
    const trip = tripIn(this.#link)
    const isTold = this.#takeStations(known, trip.from, trip.to)
    this.form.takeDates(trip.departure, undefined)
    const config = busConfig.state
    if (config) {
      const { recentSearches } = config
      this.#linkFilters = filtersIn(this.#link, config)
      if (!isTold) this.#takeStations(known, recentSearches.from[0], recentSearches.to[0])
    }
    this.emit({ isLoading: false })
    return isTold && this.form.state.departure !== undefined
  }

  /** The filters of the link, for the first search alone: nobody expects them in a later one. */
  takeFilters(): FilterChoices {
    const filters = this.#linkFilters
    this.#linkFilters = noChoices
    return filters
  }

  /** Fills in both ends, or neither. Tickets tell their names alone. */
  #takeStations(known: readonly BusStation[], from: string | undefined, to: string | undefined): boolean {
    if (!from || !to || from === to) return false
    const [start, end] = [from, to].map((told) => known.find(({ id, name }) => id === told || name === told))
    if (!start || !end) return false
    this.form.change({ start, end })
    return true
  }
}

function filtersIn({ searchParams }: URL, { linkFilters }: BusConfig): FilterChoices {
  return new Map(
    linkFilters.flatMap(({ parameter, filter }) => {
      const values = searchParams.get(parameter)
      return values ? [[filter, values.split(',')] as const] : []
    }),
  )
}
