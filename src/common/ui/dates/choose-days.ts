import type { CalendarDay } from '@/platform/format/calendar-day'

/** The first day, and the last once there is one. */
export type ChosenDays = readonly [first: CalendarDay] | readonly [first: CalendarDay, last: CalendarDay]

/**
 * What is chosen after a tap: a second one ends the range, whichever day is earlier, and a third begins another. One that
 * would be longer than allowed isn't ended: its earlier day stays.
 */
export function chooseDays(
  chosen: ChosenDays,
  day: CalendarDay,
  longest = Number.POSITIVE_INFINITY,
): ChosenDays {
  if (chosen.length === 2) return [day]
  const [one] = chosen
  const [first, last] = day > one ? [one, day] : [day, one]
  return isLonger(first, last, longest) ? [first] : [first, last]
}

const isLonger = (first: CalendarDay, last: CalendarDay, longest: number) =>
  last.daysSince(first) + 1 > longest
