/*
 * Fills in the trip forms behind the flight home page. A ticket to be changed goes in at once in
 * the constructor; `load` then takes either the link or the latest search, and `take` puts in a
 * known trip when the buyer taps one. The state holds only which kind is on show, and `form`
 * follows it. Since airports and config arrive late, each step after an await has to reckon with
 * what the buyer has done meanwhile.
 */
import { CalendarDay } from '@/platform/format/calendar-day'
import type { DateTime } from '@/platform/format/date-time'
import { safeParseToInt } from '@/platform/format/number'
import { Cubit } from '@/platform/state/cubit'
import { tripIn } from '../../base/station-picker/trip-link'
import { Airport } from '../airport'
import { airportDay } from '../airport-time'
import { getAirports } from '../airports-api'
import { fetchFlightConfig } from '../flight-api'
import { flightConfig } from '../flight-config'
import type { TicketChange } from '../flight-order'
import { isValidCount, type PassengerCount } from '../flight-search'
import { emptyForm, type FlightForm } from './flight-form'
import { isInVietnam } from './group-airports'

/** A trip that the buyer has searched for before, or one that is offered. */
export interface KnownTrip extends Partial<PassengerCount> {
  /** The airports' codes. */
  fromLocation?: string | undefined
  /**
   * Used only when the code isn't among the airports that were loaded.
   */
  fromLocationName?: string | undefined
  toLocation?: string | undefined
  toLocationName?: string | undefined
  departureDate?: DateTime | undefined
  returnDate?: DateTime | undefined
  isInternational: boolean
}

interface HomeStart {
  isInternational: boolean
  link?: URL | undefined
  change?: TicketChange | undefined
}

/** Two forms, for domestic and for international flights, of which one is on show. */
export class FlightHome extends Cubit<{ isInternational: boolean }> {
  /**
   * Both live as long as the home, so switching to and fro loses nothing that was filled in.
   */
  readonly #forms = { domestic: emptyForm(), international: emptyForm() }
  readonly #link: URL | undefined
  #airlines: readonly string[]

  constructor({ isInternational, link, change }: HomeStart) {
    super({ isInternational })
    this.#link = link
    const airlines = link?.searchParams.get('airline')
    // "VN, VJ" gives "VN" and "VJ". An empty parameter is treated as a missing one, as splitting
    // it would give one blank code.
    this.#airlines = airlines ? airlines.split(',').map((code) => code.trim()) : []
    // Has to follow `super`, because `form` picks by the state that is set there.
    if (change) fillInWay(this.form, change)
  }

  get form(): FlightForm {
    return this.formFor(this.state.isInternational)
  }

  formFor(isInternational: boolean): FlightForm {
    return this.#forms[isInternational ? 'international' : 'domestic']
  }

  /** Fills in what the link tells, or else the latest search. Answers whether the link tells all that a search needs. */
  async load(): Promise<boolean> {
    // Read before the first await: the link belongs to the kind that was opened, even if the buyer
    // switches tabs meanwhile.
    const { isInternational } = this.state
    const link = this.#link
    // Started here and awaited in both branches, so it runs beside the airports and is settled
    // before `load` answers.
    const config = loadFlightConfig()
    // A parameter without a value counts as absent, and others, such as `ref`, don't keep the
    // latest search out.
    if (link && linkParameters.some((name) => link.searchParams.get(name))) {
      const [airports] = await Promise.all([getAirports({ isInternational }), config])
      if (this.isDisposed) return false
      return fillInLink(
        this.formFor(isInternational),
        link,
        airports.ok ? airports.value : [],
        isInternational,
      )
    }
    // The latest search is tried in both forms; each call finds out whether it suits its own.
    await Promise.all([this.#fillInLatest(false, config), this.#fillInLatest(true, config)])
    return false
  }

  /** Fills in a known trip where flights of its kind are searched for, and shows that form. */
  async take(trip: KnownTrip): Promise<void> {
    const { isInternational, fromLocation, toLocation, departureDate, returnDate } = trip
    const answer = await getAirports({ isInternational })
    // Without a match, or without any airports at all, the trip's own code and city still make an
    // airport to search with.
    const airport = (code: string | undefined, cityName: string | undefined) =>
      (answer.ok && answer.value.find((one) => one.code === code)) ||
      Airport.make({ code, cityName, intl: isInternational })
    // A trip that tells no passengers comes to 0 adults, which isn't a valid count, so the form
    // keeps those it has.
    const passengers = { adult: trip.adult ?? 0, child: trip.child ?? 0, infant: trip.infant ?? 0 }
    const form = this.formFor(isInternational)
    // The old days are cleared along with the airports, lest they stay beside a trip to which they
    // don't belong.
    form.change({
      start: airport(fromLocation, trip.fromLocationName),
      end: airport(toLocation, trip.toLocationName),
      departure: undefined,
      return: undefined,
      ...(isValidCount(passengers) && { passengers }),
    })
    form.takeDates(dayOf(departureDate), dayOf(returnDate))
    this.show(isInternational)
  }

  show(isInternational: boolean): void {
    this.update({ isInternational })
  }

  /** The airlines that the link asks for. They count for the first search alone. */
  takeAirlines(): readonly string[] {
    const airlines = this.#airlines
    this.#airlines = []
    return airlines
  }

  async #fillInLatest(isInternational: boolean, config: Promise<void>): Promise<void> {
    const [answer] = await Promise.all([getAirports({ isInternational }), config])
    const { departure: [from] = [], arrival: [to] = [] } = flightConfig.state?.recentSearches ?? {}
    if (!answer.ok || this.isDisposed) return
    const [start, end] = [from, to].map((code) => answer.value.find((one) => one.code === code))
    // For a ticket being changed the constructor has set both ends already, so the check below
    // leaves that form alone as well.
    const form = this.formFor(isInternational)
    // The buyer may have begun meanwhile.
    if (!start || !end || form.state.start || form.state.end) return
    // HAN to DAD goes into the domestic form but not into the international one, as both ends are
    // in Vietnam.
    if (!isInternational || !(isInVietnam(start) && isInVietnam(end))) form.change({ start, end })
  }
}

/**
 * A failed answer is passed over, and the last known config stays in use.
 */
export async function loadFlightConfig(): Promise<void> {
  const answer = await fetchFlightConfig()
  if (answer.ok) flightConfig.update(answer.value)
}

/**
 * `airline` fills in no field, yet it counts: a link with it alone leaves the form empty instead
 * of bringing in the latest search.
 */
const linkParameters = [
  ...['diemdi', 'diemden', 'ngaydi', 'ngayve'],
  ...['slnguoilon', 'sltreem', 'slembe', 'airline'],
]

function fillInLink(
  form: FlightForm,
  link: URL,
  airports: readonly Airport[],
  isInternational: boolean,
): boolean {
  const trip = tripIn(link)
  const airportAt = (code = '') => airports.find((one) => one.code?.toLowerCase() === code.toLowerCase())
  const [start, end] = [airportAt(trip.from), airportAt(trip.to)]
  const isWrongKind = isInternational && start && end && isInVietnam(start) && isInVietnam(end)
  // Only the end is dropped when the trip leads nowhere or is of the wrong kind: SGN to HAN in the
  // international form keeps SGN.
  form.change({ start, end: end === start || isWrongKind ? undefined : end })
  form.takeDates(trip.departure, trip.return)
  const [adult = 0, child = 0, infant = 0] = ['slnguoilon', 'sltreem', 'slembe'].map((name) =>
    safeParseToInt(link.searchParams.get(name)),
  )
  const passengers = { adult, child, infant }
  if (isValidCount(passengers)) form.change({ passengers })
  // Asks the form, not the link, since a day that has passed is told by the link but doesn't end
  // up in the form.
  return form.state.start !== undefined && form.state.end !== undefined && form.state.departure !== undefined
}

/** The way of a ticket for which another flight is wanted. */
function fillInWay(form: FlightForm, { itinerary }: TicketChange): void {
  const { from, fromCity, to, toCity, departureTime } = itinerary
  // Built from the ticket, because no airports have been loaded at this point.
  form.change({
    start: Airport.make({ code: from, cityName: fromCity }),
    end: Airport.make({ code: to, cityName: toCity }),
  })
  form.takeDates(airportDay(departureTime), undefined)
}

/**
 * The day in Vietnam, wherever the device is: 18:00 UTC on the 1st is 01:00 on the 2nd there.
 */
const dayOf = (date: DateTime | undefined) => date && CalendarDay.inVietnam(date)
