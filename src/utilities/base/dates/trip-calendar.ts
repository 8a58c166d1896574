import { wholeGoodsClient } from '@/common/services/goods-client'
import { daysInMonth } from '@/platform/format/calendar'
import { CalendarDay } from '@/platform/format/calendar-day'
import type { JsonObject } from '@/platform/json/json-object'
import { Cubit } from '@/platform/state/cubit'
import { BookingCalendar } from './booking-calendar'

/** What the calendar of a trip depends on. */
export interface TripKind {
  categoryId: string
  /** Airports, whose fares the days show. */
  from?: string | undefined
  to?: string | undefined
  /** Asks the service how many days ahead of today trips can be booked. */
  dayLimit?: (() => Promise<number | undefined>) | undefined
}

interface TripCalendarState {
  isLoading: boolean
  /** Fares, lunar dates and holidays; nothing when they can't be had. */
  calendar?: BookingCalendar | undefined
  /** The last day that can be booked. */
  lastDay: CalendarDay
}

/** The days on which a trip can be booked, with what is known of them. */
export class TripCalendar extends Cubit<TripCalendarState> {
  readonly today = CalendarDay.today()
  readonly #kind: TripKind

  constructor(kind: TripKind) {
    const { year, month, day } = CalendarDay.today()
    const isTrain = kind.categoryId === 'train'
    const lastDay = isTrain ? CalendarDay.today().plus(101) : new CalendarDay(year, month + 15, day - 1)
    super({ isLoading: true, lastDay })
    this.#kind = kind
  }

  async load(): Promise<void> {
    // The calendar of buses is asked for by these words, too.
    const { categoryId, from = 'null', to = 'null', dayLimit } = this.#kind
    const limit = await dayLimit?.()
    if (limit !== undefined) this.update((state) => ({ ...state, lastDay: this.today.plus(limit) }))
    const calendar =
      categoryId === 'train'
        ? await trainCalendar(this.today, monthsUntil(this.state.lastDay, this.today).length)
        : await flightCalendar(this.today, from, to)
    this.update((state) => ({ ...state, isLoading: false, calendar }))
  }
}

/** The first days of all months from today's to that of the last day. */
export function monthsUntil(last: CalendarDay, today: CalendarDay): readonly CalendarDay[] {
  const count = (last.year - today.year) * 12 + last.month - today.month + 1
  return Array.from({ length: Math.max(count, 1) }, (_, index) => {
    return new CalendarDay(today.year, today.month + index, 1)
  })
}

/** The month's last day. */
export const endOf = (month: CalendarDay): CalendarDay => month.plus(daysInMonth(month) - 1)

/** The same for every trip: kept until the module is closed, unless it is empty. */
const trainCalendars = new Map<string, BookingCalendar>()

async function trainCalendar({ month }: CalendarDay, months: number): Promise<BookingCalendar | undefined> {
  const span = spanOf(month, months)
  const calendar = trainCalendars.get(span) ?? (await fetchCalendar('booking/1.0/calendar', { m: span }))
  if (calendar?.dates) trainCalendars.set(span, calendar)
  return calendar
}

const flightCalendar = ({ month }: CalendarDay, from: string, to: string) =>
  fetchCalendar('flight-search/1.0/search', { m: spanOf(month, 15), i: `${from}_${to}` })

async function fetchCalendar(path: string, query: JsonObject): Promise<BookingCalendar | undefined> {
  const answer = await wholeGoodsClient.get(path, { query: { ...query, g: 'date' }, as: BookingCalendar })
  return answer.ok ? answer.value : undefined
}

// The services take the brace that nobody opened.
const spanOf = (month: number, months: number) => `${month},${months}}`
