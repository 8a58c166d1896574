import type { Day } from './calendar-day'
import { DateTime } from './date-time'

/*
 * Dates as the screens show them. Functions that take a text read ISO-8601, and answer an empty text for what isn't a
 * date. A date is shown in the zone that it is held in, unless a function says local.
 */

export function toddMMyyyy(date?: Day | null): string {
  return date?.format('dd/MM/yyyy') ?? ''
}

export function todd_MM_yyyy(date?: Day | null): string {
  return date?.format('dd-MM-yyyy') ?? ''
}

/** Like `toddMMyyyy`, but "00/00/00" for no date. */
export function parseToddMMyyyFromDateTime(date?: Day | null): string {
  return date?.format('dd/MM/yyyy') ?? '00/00/00'
}

/** "05062024", the key of a day in the booking calendars. */
export function parseToddMMyyyFromDateTimeNotSeparate(date: Day): string {
  return date.format('ddMMyyyy')
}

/** "2024-06-05", but "0-00-00" for no date. */
export function parseToyyyyMMdd(date?: Day | null): string {
  return date?.format('yyyy-MM-dd') ?? '0-00-00'
}

export function dateTime2ddMMyyyyHHmm(date: DateTime): string {
  return date.format('dd/MM/yyyy HH:mm')
}

export function parseToddMM(text?: string | null): string {
  return DateTime.parse(text)?.format('dd/MM') ?? ''
}

export function parseToddMMyyyy(text?: string | null, { toLocal = false } = {}): string {
  const date = DateTime.parse(text)
  return toddMMyyyy(toLocal ? date?.toLocal() : date)
}

export function parseDateToddMMyyyy(text?: string | null): string {
  return todd_MM_yyyy(DateTime.parse(text))
}

/** "09:05 - 05/06/2024" */
export function parseToDateTimeAppBarText(text?: string | null): string {
  return DateTime.parse(text)?.format('HH:mm - dd/MM/yyyy') ?? ''
}

/** The local date in a pattern. */
export function parseToDayTime(date?: DateTime | null, pattern = 'dd/MM/yyyy'): string {
  return date?.toLocal().format(pattern) ?? ''
}

/** The local date and time, as orders show them: "05/06/2024 09:05". */
export function parseToDateOrder(date?: DateTime | null): string {
  return parseToDayTime(date, 'dd/MM/yyyy HH:mm')
}

export function parseToDateOrderFromString(date?: DateTime | null): string {
  return parseToDateOrder(date)
}

/** "Thứ tư" and the date, on two lines or parted as told. */
export function parseDateTime2rows(date?: Day | null, separator = '\n'): string {
  return date ? `${weekdayName(date)}${separator}${toddMMyyyy(date)}` : ''
}

/** "Thứ tư, 05/06/2024" */
export function parseTrainTicketDepartureDate(date?: Day | null): string {
  return parseDateTime2rows(date, ', ')
}

/** "Thứ 4, ngày 05/06/2024", or "Thứ 4, 05/06/2024" without `longText`. */
export function parseBusTicketDepartureDate(date?: Day | null, { longText = true } = {}): string {
  return date ? `${shortWeekdayName(date)},${longText ? ' ngày' : ''} ${toddMMyyyy(date)}` : ''
}

/** "Thứ 4, ngày 05/06/2024" */
export function parseToSemiFullDateTimeText(text?: string | null): string {
  return parseBusTicketDepartureDate(DateTime.parse(text))
}

/** "Thứ 4, ngày 05 tháng 06 năm 2024" */
export function parseToFullDateTimeText(text?: string | null): string {
  const date = DateTime.parse(text)
  return date ? `${shortWeekdayName(date)}, ${date.format("'ngày' dd 'tháng' MM 'năm' yyyy")}` : ''
}

const WEEKDAYS = ['Thứ hai', 'Thứ ba', 'Thứ tư', 'Thứ năm', 'Thứ sáu', 'Thứ bảy', 'Chủ nhật']

export const weekdayName = ({ weekday }: Day) => WEEKDAYS[weekday - 1]

const shortWeekdayName = ({ weekday }: Day) => (weekday === 7 ? 'Chủ nhật' : `Thứ ${weekday + 1}`)
