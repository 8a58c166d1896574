import { CalendarDay } from '@/platform/format/calendar-day'

/** Two digits name a year of this century only, so the last one is 2099. */
export function cardYears(kind: 'expiry' | 'issue', { year } = CalendarDay.today()): readonly number[] {
  const [first, last] = kind === 'expiry' ? [year, year + 10] : [year - 20, Math.min(year + 79, 2099)]
  return Array.from({ length: last - first + 1 }, (_, index) => (first + index) % 100)
}

/** Which days a field offers on a day, and where its wheels begin. */
export const dayRanges = {
  birthday: ({ year, month, day }: CalendarDay) => ({
    first: new CalendarDay(1900, 1, 1),
    last: new CalendarDay(year - 13, month, day),
    initial: new CalendarDay(year - 14, 12, 1),
  }),
  issue: (today: CalendarDay) => ({
    first: new CalendarDay(today.year - 15, 1, 1),
    last: today,
    initial: new CalendarDay(today.year - 15, 12, 1),
  }),
  past: (today: CalendarDay) => ({
    first: new CalendarDay(1900, 1, 1),
    last: today,
    initial: new CalendarDay(today.year - 1, 12, 1),
  }),
}
