import type { CalendarDay } from '@/platform/format/calendar-day'
import { Cubit } from '@/platform/state/cubit'
import { Signal } from '@/platform/state/signal'
import { airportTime } from '../airport-time'
import type { Flight, FoundFlights } from '../flight'
import { searchFlights, searchOtherFlights } from '../flight-api'
import { changesReturn, type FlightOrder } from '../flight-order'
import { type FlightSearch, onDays } from '../flight-search'
import { type FlightFilters, narrowed, noFilters, onlyAirlines } from './flight-filters'
import { differenceOf } from './flight-price'

export interface FlightListState {
  /** With the flight there, while the one back is chosen. */
  order: FlightOrder
  isWayBack: boolean
  /** "starting" until the first answer, "loading" when it is for another day. */
  status: 'starting' | 'loading' | 'loaded' | 'failed'
  /** As the service sent them. */
  flights: readonly Flight[]
  filters: FlightFilters
  /** Once the buyer has chosen one. */
  sort?: SortKey | undefined
  /** Prices are shown with taxes and fees. */
  hasFees: boolean
  /** What the flight is worth that is to be changed, in đồng. */
  changedAmount?: number | undefined
}

export type SortKey = 'cheapest' | 'dearest' | 'leavesFirst' | 'leavesLast' | 'landsFirst' | 'landsLast'

/** The flights of a search: those there, and then those back by the same supplier. */
export class FlightList extends Cubit<FlightListState> {
  /** The flight there that was chosen is gone; those that are left are on show. */
  readonly soldOut = new Signal()
  readonly #airlines: readonly string[]
  #searches = 0
  /** The last answer, and what it answers. */
  #found: { search: FlightSearch; flights: FoundFlights } | undefined

  /** With codes of airlines, others are hidden at first. */
  constructor(order: FlightOrder, airlines: readonly string[] = []) {
    super({
      order,
      isWayBack: false,
      status: 'starting',
      flights: [],
      filters: noFilters,
      hasFees: true,
    })
    this.#airlines = airlines
  }

  /** Searches anew, for another order if one is given. */
  async start(order?: FlightOrder): Promise<void> {
    if (order) this.#change({ order, isWayBack: false })
    await this.#search('starting')
  }

  /** Looks for flights on another day, for the way on show. */
  async selectDay(day: CalendarDay): Promise<void> {
    const { order, isWayBack, status } = this.state
    if (status === 'starting') return
    const search = onDays(order.search, isWayBack ? { return: day } : { departure: day })
    this.#change({ order: { ...order, search } })
    await this.#search('loading')
  }

  /** Answers the order once it has all its flights. */
  pick(flight: Flight): FlightOrder | undefined {
    const { order, isWayBack, status } = this.state
    if (status !== 'loaded') return undefined
    const isReturn = order.change ? changesReturn(order) : isWayBack
    const next = { ...order, [isReturn ? 'returnFlight' : 'departureFlight']: flight }
    if (order.change || isWayBack || !order.search.isRoundTrip) return next
    this.#show(this.#returnsOf(flight), { order: next, isWayBack: true })
    return undefined
  }

  /** From the flights back to those there. Answers false where these are on show. */
  goBack(): boolean {
    const found = this.#found
    if (!this.state.isWayBack || !found) return false
    // A day whose flights haven't come is given up.
    this.#searches++
    const { departureFlight: _, ...order } = this.state.order
    this.#show(found.flights.departureFlights, {
      order: { ...order, search: found.search },
      isWayBack: false,
    })
    return true
  }

  filter(filters: FlightFilters): void {
    this.#change({ filters })
  }

  sort(sort: SortKey): void {
    this.#change({ sort })
  }

  showFees(hasFees: boolean): void {
    this.#change({ hasFees })
  }

  async #search(status: 'starting' | 'loading'): Promise<void> {
    const number = ++this.#searches
    this.#change({ status, flights: [], filters: noFilters })
    const { order } = this.state
    const take = order.change ? await this.#findOther(order) : await this.#find(order)
    if (number === this.#searches && !this.isDisposed) take()
  }

  async #find(order: FlightOrder): Promise<() => void> {
    const { search, departureFlight: chosen } = order
    const answer = await searchFlights(search, chosen?.id)
    if (!answer.ok) return () => this.#change({ status: 'failed' })
    const { departureFlights, departureFlight } = answer.value
    return () => {
      this.#found = { search, flights: answer.value }
      const held = { ...order, heldSince: Date.now() }
      if (!chosen) {
        this.#show(departureFlights, { order: held })
      } else if (departureFlight) {
        this.#show(this.#returnsOf(chosen), { order: { ...held, departureFlight } })
      } else {
        this.#change({ order: held })
        this.goBack()
        this.soldOut.send()
      }
    }
  }

  async #findOther(order: FlightOrder): Promise<() => void> {
    const { ticket, itinerary } = order.change ?? {}
    const answer = await searchOtherFlights(order.search, {
      reservationId: ticket?.id ?? '',
      itineraryId: itinerary?.id ?? '',
    })
    if (!answer.ok) return () => this.#change({ status: 'failed' })
    const { flights, currentFlight } = answer.value
    const { departureFlight: there, returnFlight: back } = order
    const fits = (flight: Flight) =>
      changesReturn(order) ? isInTime(flight, there) : !back || isInTime(back, flight)
    return () =>
      this.#show(flights.filter(fits), {
        order: { ...order, heldSince: Date.now() },
        changedAmount: currentFlight.totalAmount,
      })
  }

  #returnsOf(chosen: Flight): readonly Flight[] | undefined {
    return this.#found?.flights.returnFlights?.filter(
      (flight) => flight.supplier === chosen.supplier && isInTime(flight, chosen),
    )
  }

  #show(flights: readonly Flight[] = [], change: Partial<FlightListState>): void {
    this.#change({ ...change, status: 'loaded', flights, filters: onlyAirlines(flights, this.#airlines) })
  }

  #change(change: Partial<FlightListState>): void {
    this.update((state) => ({ ...state, ...change }))
  }
}

/** The flights that are left by the filters, in the chosen order. */
export function shownFlights({ flights, filters, sort, order }: FlightListState): readonly Flight[] {
  const isChange = order.change !== undefined
  const shown = narrowed(flights, filters, (flight) =>
    isChange ? differenceOf(flight) : (flight.totalAmount ?? 0),
  )
  if (!sort) return shown
  const { keyOf, isDescending = false } = sortings[sort]
  const sign = isDescending ? -1 : 1
  return shown.toSorted((one, other) => sign * (keyOf(one) - keyOf(other)))
}

/** Whether a flight back leaves once the one there has landed, by the clock of the same airport. */
const isInTime = (back: Flight, there: Flight | undefined) =>
  !back.departureTime || !there || departureOf(back) > arrivalOf(there)

const priceOf = ({ priceDetail, totalAmount }: Flight) =>
  (priceDetail ? priceDetail.totalAmount : totalAmount) ?? 0
const departureOf = ({ departureTime }: Flight) => airportTime(departureTime)?.epoch ?? 0
const arrivalOf = ({ arrivalTime }: Flight) => airportTime(arrivalTime)?.epoch ?? 0

const sortings: Readonly<Record<SortKey, { keyOf: (flight: Flight) => number; isDescending?: boolean }>> = {
  cheapest: { keyOf: priceOf },
  dearest: { keyOf: priceOf, isDescending: true },
  leavesFirst: { keyOf: departureOf },
  leavesLast: { keyOf: departureOf, isDescending: true },
  landsFirst: { keyOf: arrivalOf },
  landsLast: { keyOf: arrivalOf, isDescending: true },
}
