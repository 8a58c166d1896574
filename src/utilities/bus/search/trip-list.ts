import { ok } from '@/platform/result/result'
import { PagedList } from '@/platform/state/paged-list'
import type { BusTrip, FoundTrips } from '../bus-trip'
import { searchTrips, type TripSearch } from '../buses-api'

interface TripPage extends FoundTrips {
  isLast: boolean
}

export type TripList = PagedList<BusTrip, TripPage, TripSearch>

/** The trips of a search. Another day, order or filter is another search: nothing of the one before stays. */
export const tripList = (filter: TripSearch): TripList =>
  new PagedList({
    fetch: async (page, search: TripSearch, before?: TripPage) => {
      const answer = await searchTrips(search, page)
      if (!answer.ok) return answer
      const { totalPages = before?.totalPages ?? 0 } = answer.value
      return ok({ ...answer.value, totalPages, isLast: page >= totalPages })
    },
    itemsOf: ({ trips }) => trips,
    hasMore: ({ isLast }) => !isLast,
    idOf: ({ route }) => route.schedule.tripCode,
    filter,
  })
