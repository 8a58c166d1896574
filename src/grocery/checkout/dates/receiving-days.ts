import { checkSameDate, daysOfMonth } from '@/platform/format/calendar'
import { CalendarDay } from '@/platform/format/calendar-day'
import { DateTime } from '@/platform/format/date-time'
import { type DeliveryDate, dayOf, type SelectedDay } from './delivery-date'

export type DayType = 'normal' | 'selected' | 'stationOff'

/** What a cell of the calendar shows, and what a tap on it means. */
export interface ReceivingDay {
  day: CalendarDay
  type: DayType
  isDisabled: boolean
  isToday: boolean
}

/** The first day of each month of the offered time. */
export function monthsOf({ fromDateTime, toDateTime }: DeliveryDate): readonly CalendarDay[] {
  const { year, month } = dayOf(fromDateTime)
  // A time that ends with a month's last midnight doesn't reach into the next one.
  const last = dayOf(toDateTime.minus({ milliseconds: 1 }))
  const length = (last.year - year) * 12 + last.month - month + 1
  return Array.from({ length: Math.max(length, 0) }, (_, index) => new CalendarDay(year, month + index, 1))
}

export function daysOf(month: CalendarDay, dates: DeliveryDate): readonly ReceivingDay[] {
  return daysOfMonth(month).map((day) => receivingDay(day, dates))
}

export function receivingDay(day: CalendarDay, dates: DeliveryDate): ReceivingDay {
  const { selectedDays, stationOffTimes, toDateTime } = dates
  const today = CalendarDay.today()
  const selected = selectedDays.find(isOn(day))
  const isOff = stationOffTimes.some((moment) => checkSameDate(dayOf(moment), day))
  return {
    day,
    type: selected ? 'selected' : isOff ? 'stationOff' : 'normal',
    isDisabled: selected ? selected.isDisable : day < today || startOf(day) > toDateTime,
    isToday: checkSameDate(day, today),
  }
}

/** Taking the day back, or choosing it. */
export function toggled(day: CalendarDay, selectedDays: readonly SelectedDay[]) {
  const selected = selectedDays.find(isOn(day))
  return selected
    ? selectedDays.filter((other) => other !== selected)
    : [...selectedDays, { isDisable: false, dateTime: startOf(day) }]
}

/** Whether a delivery on this day would come too soon before or after another. */
export const isTooClose = (day: CalendarDay, { selectedDays, duration }: DeliveryDate): boolean =>
  selectedDays.some(({ dateTime }) => Math.abs(day.daysSince(dayOf(dateTime))) < duration)

const isOn =
  (day: CalendarDay) =>
  ({ dateTime }: SelectedDay) =>
    checkSameDate(dayOf(dateTime), day)

/** The service knows a chosen day by its midnight in UTC, seven in the morning in Vietnam. */
const startOf = ({ year, month, day }: CalendarDay): DateTime => DateTime.utc(year, month, day)
