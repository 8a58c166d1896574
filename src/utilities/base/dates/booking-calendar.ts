import type { Day } from '@/platform/format/calendar-day'
import { map, maybe, strict } from '@/platform/json/fields'
import { readMap } from '@/platform/json/readers'
import { type Codec, type Of, record } from '@/platform/json/record'

/** A day of the lunar calendar. */
export const Lunar = record({
  day: strict.int(),
  month: strict.int(),
  year: strict.int(),
  date: strict.text(),
})
export type Lunar = Of<typeof Lunar>

/** What the calendar of a booking shows of a day. */
export const DateInfo = record({
  id: strict.text('_id'),
  day: strict.int(),
  month: strict.int(),
  year: strict.int(),
  date: strict.text(),
  lunar: strict.one(Lunar),
  holiday: strict.text(),
  /** In đồng. */
  lowestPrice: maybe.real(),
})
export type DateInfo = Of<typeof DateInfo>

export interface BookingCalendar {
  /** By the day's digits, as in "05062024"; absent in an empty answer. */
  dates?: ReadonlyMap<string, DateInfo | undefined> | undefined
}

const dates = map(strict.one(DateInfo))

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
