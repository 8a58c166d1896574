import { goodsFailureText } from '@/common/services/goods-client'
import { CalendarDay } from '@/platform/format/calendar-day'
import { Cubit } from '@/platform/state/cubit'
import type { Train } from '../train'
import type { ChosenTrain, TrainSearch } from '../train-order'
import { searchTrips, searchWay } from '../trains-api'

type Way = 'departure' | 'return'
export type SortKey = 'departure' | 'duration' | 'arrival'

/** The trains of a way as the railway sent them; nothing after a search that failed. */
interface FoundWay {
  bookingCode: string | undefined
  trains: readonly Train[] | undefined
}

interface TrainListState {
  search: TrainSearch
  isSearching: boolean
  /** The one whose trains are shown. */
  way: Way
  departure: FoundWay
  return: FoundWay
  /** The train there, while the one back is chosen. */
  chosen?: ChosenTrain | undefined
  /** Why there are no trains, in the server's words. */
  message?: string | undefined
  bar: SortBar
}

interface SortBar {
  /** Once it was touched, it shows the chosen train, or that all are shown. */
  filter?: { code: string | undefined } | undefined
  /** Marked, whether or not the trains have been put in that order. */
  marked: SortKey | undefined
  isAscending: Readonly<Record<SortKey, boolean>>
  order: SortKey | undefined
}

export const allTrains = 'Tất cả tàu'

/** The trains of a search, first those there, then those back; the whole answer stays for another choice. */
export class TrainList extends Cubit<TrainListState> {
  #searches = 0

  constructor(search: TrainSearch) {
    const nothing = { bookingCode: undefined, trains: undefined }
    super({
      search,
      isSearching: true,
      way: 'departure',
      departure: nothing,
      return: nothing,
      bar: {
        marked: 'departure',
        isAscending: { departure: true, duration: true, arrival: true },
        order: undefined,
      },
    })
  }

  /** Looks for the trains of the way on show, on another day if one is given. */
  async load(day?: CalendarDay): Promise<void> {
    const number = ++this.#searches
    const { way } = this.state
    const search = day ? { ...this.state.search, [way]: day } : this.state.search
    this.#change({ search, isSearching: true, message: undefined })
    const { bookingCode } = this.state.departure
    const change = bookingCode
      ? await this.#searchAgain(search, way, bookingCode)
      : await this.#searchFirst(search)
    if (number === this.#searches) this.#change({ ...change, isSearching: false })
  }

  async #searchFirst(search: TrainSearch): Promise<Partial<TrainListState>> {
    const answer = await searchTrips(search)
    if (!answer.ok) return { message: goodsFailureText(answer.failure) }
    const found = (way: Way) => ({
      bookingCode: answer.value[way]?.bookingCode,
      trains: answer.value[way]?.trains ?? [],
    })
    return { way: 'departure', chosen: undefined, departure: found('departure'), return: found('return') }
  }

  async #searchAgain(search: TrainSearch, way: Way, bookingCode: string): Promise<Partial<TrainListState>> {
    const answer = await searchWay(search, way, bookingCode)
    const found = this.state[way]
    // The former day's trains would stand under the new day.
    if (!answer.ok) {
      return { [way]: { ...found, trains: undefined }, message: goodsFailureText(answer.failure) }
    }
    return { [way]: { ...found, trains: answer.value } }
  }

  /** Answers the trains of the trip once they are all chosen. */
  choose(train: Train): { departure: ChosenTrain; return?: ChosenTrain } | undefined {
    const { way, search, isSearching, chosen } = this.state
    // The second of two quick taps may still mean a train of the way before.
    if (isSearching || !trainsToChoose(this.state)?.includes(train)) return undefined
    const taken = { train, bookingCode: this.state[way].bookingCode }
    if (chosen) return { departure: chosen, return: taken }
    if (!search.return) return { departure: taken }
    this.#change({ chosen: taken, way: 'return', message: undefined, bar: withoutFilter(this.state.bar) })
    return undefined
  }

  /** From the trains back to those there. Answers false when these are shown, or searched for. */
  goBack(): boolean {
    const { chosen, isSearching, bar } = this.state
    if (!chosen || isSearching) return false
    this.#change({ chosen: undefined, way: 'departure', message: undefined, bar: withoutFilter(bar) })
    return true
  }

  showTrain(code: string): void {
    this.#change({ bar: { ...this.state.bar, filter: { code }, marked: undefined } })
  }

  /** Puts the trains in the other order than the one that the bar shows. */
  sort(by: SortKey): void {
    const { bar } = this.state
    const isAscending = { ...bar.isAscending, [by]: !bar.isAscending[by] }
    this.#change({ bar: { ...bar, isAscending, marked: by, order: by } })
  }

  #change(change: Partial<TrainListState>): void {
    this.update((state) => ({ ...state, ...change }))
  }
}

const withoutFilter = (bar: SortBar): SortBar => ({ ...bar, filter: { code: undefined }, marked: undefined })

/** All trains of the way on show that can be taken; nothing when none could be had. */
export function trainsToChoose({ way, chosen, ...found }: TrainListState): readonly Train[] | undefined {
  if (!chosen) return found[way].trains
  const arrival = chosen.train.arrival?.epoch ?? Date.now()
  return found[way].trains?.filter(({ departure }) => departure !== undefined && departure.epoch > arrival)
}

/** The same, narrowed and put in order. */
export function shownTrains(state: TrainListState): readonly Train[] {
  const { filter, order, isAscending } = state.bar
  const code = filter?.code ?? allTrains
  const trains = (trainsToChoose(state) ?? []).filter((train) => code === allTrains || train.code === code)
  if (!order) return trains
  const sign = isAscending[order] ? 1 : -1
  return trains.toSorted((one, other) => sign * (sortValue(one, order) - sortValue(other, order)))
}

function sortValue({ departure, arrival }: Train, by: SortKey): number {
  const now = Date.now()
  if (by === 'duration') return arrival ? arrival.epoch - (departure?.epoch ?? now) : 0
  return (by === 'departure' ? departure : arrival)?.epoch ?? now
}

/** The day on show, and its neighbours if trains can be searched for on them. */
export function daysAround({ search, way }: TrainListState) {
  const today = CalendarDay.today()
  const day = (way === 'return' && search.return) || search.departure
  const first = way === 'return' && search.departure > today ? search.departure : today
  const furthest = today.plus(101)
  const last = way === 'departure' && search.return && search.return < furthest ? search.return : furthest
  return {
    day,
    before: { day: day.plus(-1), isOpen: day > first },
    after: { day: day.plus(1), isOpen: day < last },
  }
}
