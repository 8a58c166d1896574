import type { CalendarDay, Day } from './calendar-day'
import { daysIn } from './date-pattern'
import { DateTime } from './date-time'

const MINUTE = 60_000
const HOUR = 60 * MINUTE

/** Whether two dates show the same day, each in its own zone. */
export function checkSameDate(one: Day, other: Day): boolean {
  return one.year === other.year && one.month === other.month && one.day === other.day
}

/** The length of the date's month. */
export function daysInMonth({ year, month }: Day): number {
  return daysIn(year, month)
}

/** All days of a month that is given by its first. */
export const daysOfMonth = (month: CalendarDay): readonly CalendarDay[] =>
  Array.from({ length: daysInMonth(month) }, (_, index) => month.plus(index))

/** As the heads of a calendar's columns. */
export const weekdayNames = ['T2', 'T3', 'T4', 'T5', 'T6', 'T7', 'CN'] as const

/** Whether a date is today or later. */
export function dateIsNotInThePast(date?: DateTime | null): boolean {
  const { year, month, day } = DateTime.now()
  return !!date && date >= DateTime.local(year, month, day)
}

/** Whether a moment, in ISO-8601, is an hour or longer ago. */
export function isOverToday(text?: string | null): boolean {
  const date = DateTime.parse(text)
  return !!date && Date.now() - date.epoch >= HOUR
}

/** Whole minutes between two moments in ISO-8601; what isn't one counts as now. */
export function totalMinute(start?: string | null, end?: string | null): number {
  const now = DateTime.now()
  return Math.trunc(((DateTime.parse(end) ?? now).epoch - (DateTime.parse(start) ?? now).epoch) / MINUTE)
}
