import { CalendarDay } from '@/platform/format/calendar-day'
import { Cubit } from '@/platform/state/cubit'
import type { ChosenDates } from '../dates/trip-dates'
import type { TripStations } from './station-choice'

export interface TripFormState<S, P> extends TripStations<S>, Partial<ChosenDates> {
  passengers: P
  /** Set by a search that lacked something, until the next one. */
  showsMissing: boolean
}

/** What is filled in before trips are searched for. `P` is the number of passengers, or their numbers by age. */
export class TripForm<S, P = number> extends Cubit<TripFormState<S, P>> {
  constructor(passengers: P) {
    super({ passengers, showsMissing: false })
  }

  change(change: Partial<Omit<TripFormState<S, P>, 'showsMissing'>>): void {
    this.update((form) => ({ ...form, ...change }))
  }

  /** Whether trips can be searched for; from now on the form shows what is missing. */
  search(): boolean {
    const isWhole = missingIn(this.state).length === 0
    this.update((form) => ({ ...form, showsMissing: !isWhole }))
    return isWhole
  }

  /** Takes the days that a link tells. One that has passed is no use, nor is a way back before its departure. */
  takeDates(departure: CalendarDay | undefined, wayBack: CalendarDay | undefined): void {
    if (!departure || departure < CalendarDay.today()) return
    this.change({ departure, ...(wayBack && wayBack >= departure && { return: wayBack }) })
  }
}

export const missingIn = ({ start, end, departure }: TripFormState<unknown, unknown>) =>
  Object.entries({ start, end, departure })
    .filter(([, value]) => value === undefined)
    .map(([name]) => name as 'start' | 'end' | 'departure')
