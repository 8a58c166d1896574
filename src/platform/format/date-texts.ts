import type { Day } from './calendar-day'
import { DateTime } from './date-time'

/*
 * Dates as many screens show them; any other form is `date.format('…')`. Without a date the text is empty. A date is
 * shown in the zone that it is held in, unless a function says local.
 */

/** "05/06/2024" */
export const dateText = (date?: Day | null): string => date?.format('dd/MM/yyyy') ?? ''

/** "05-06-2024" */
export const dashedDate = (date?: Day | null): string => date?.format('dd-MM-yyyy') ?? ''

/** The date in a text of ISO-8601, "05/06/2024". */
export function dateTextIn(text?: string | null, { toLocal = false } = {}): string {
  const date = DateTime.parse(text)
  return dateText(toLocal ? date?.toLocal() : date)
}

/** The local date in a pattern. */
export const localDateText = (date?: DateTime | null, pattern = 'dd/MM/yyyy'): string =>
  date?.toLocal().format(pattern) ?? ''

/** The local date and time, as orders show them: "05/06/2024 09:05". */
export const localTimeText = (date?: DateTime | null): string => localDateText(date, 'dd/MM/yyyy HH:mm')

/** "Thứ tư" and the date, on two lines or parted as told. */
export const weekdayAndDate = (date?: Day | null, separator = '\n'): string =>
  date ? `${weekdayName(date)}${separator}${dateText(date)}` : ''

/** "Thứ 4, ngày 05/06/2024", or "Thứ 4, 05/06/2024" without `longText`. */
export const shortWeekdayAndDate = (date?: Day | null, { longText = true } = {}): string =>
  date ? `${shortWeekdayName(date)},${longText ? ' ngày' : ''} ${dateText(date)}` : ''

/** The date in a text of ISO-8601, "Thứ 4, ngày 05 tháng 06 năm 2024". */
export function longDateText(text?: string | null): string {
  const date = DateTime.parse(text)
  return date ? `${shortWeekdayName(date)}, ${date.format("'ngày' dd 'tháng' MM 'năm' yyyy")}` : ''
}

const WEEKDAYS = ['Thứ hai', 'Thứ ba', 'Thứ tư', 'Thứ năm', 'Thứ sáu', 'Thứ bảy', 'Chủ nhật']

export const weekdayName = ({ weekday }: Day) => WEEKDAYS[weekday - 1]

const shortWeekdayName = ({ weekday }: Day) => (weekday === 7 ? 'Chủ nhật' : `Thứ ${weekday + 1}`)
