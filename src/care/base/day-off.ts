import type { CalendarDay } from '@/platform/format/calendar-day'

/** Whether customer care rests on a day: at the weekend and on public holidays. */
export const isDayOff = (day: CalendarDay): boolean =>
  day.weekday >= 6 || (holidays[day.month]?.includes(day.day) ?? false)

/** By month. The lunar ones are those of 2022, year after year, as the promised dates count on them. */
const holidays: Readonly<Record<number, readonly number[]>> = {
  1: [1, 2, 3, 31],
  2: [1, 2, 3, 4],
  4: [10, 11, 30],
  5: [1, 2, 3],
  9: [1, 2],
}
