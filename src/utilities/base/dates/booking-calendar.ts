import type { Day } from '@/platform/format/calendar-day'
import { map, maybe } from '@/platform/json/fields'
import { readMap } from '@/platform/json/readers'
import { type Codec, type Of, record } from '@/platform/json/record'

/** A day of the lunar calendar. */
export const Lunar = record({
  day: maybe.int(),
  month: maybe.int(),
  year: maybe.int(),
  date: maybe.text(),
})
export type Lunar = Of<typeof Lunar>

/** What the calendar of a booking shows of a day. */
export const DateInfo = record({
  id: maybe.text('_id'),
  day: maybe.int(),
  month: maybe.int(),
  year: maybe.int(),
  date: maybe.text(),
  lunar: maybe.one(Lunar),
  holiday: maybe.text(),
  /** In đồng. */
  lowestPrice: maybe.real(),
})
export type DateInfo = Of<typeof DateInfo>

export interface BookingCalendar {
  /** By the day's digits, as in "05062024"; absent in an empty answer. */
  dates?: ReadonlyMap<string, DateInfo | undefined> | undefined
}

const dates = map(maybe.one(DateInfo))

export const BookingCalendar: Codec<BookingCalendar> = {
  read(value) {
    const days = dates.read(readMap(value))
    return { dates: days.size > 0 ? days : undefined }
  },
  write: (calendar) => (calendar.dates ? dates.write(calendar.dates) : null),
}

export function dateInfoOf(calendar: BookingCalendar | undefined, day: Day): DateInfo | undefined {
  return calendar?.dates?.get(day.format('ddMMyyyy'))
}
