import { CalendarDay } from '@/platform/format/calendar-day'
import { DateTime } from '@/platform/format/date-time'

/** Reads a time or a day of the cinemas. Without a zone it is Vietnam's, wherever the phone is. */
export function momentOf(text = ''): DateTime | undefined {
  const isWhole = /[T ].*(Z|[+-]\d\d:?\d\d)$/i.test(text)
  return DateTime.parse(isWhole ? text : `${text}${text.includes(':') ? '' : 'T00:00'}+07:00`)
}

export function dayOf(text?: string): CalendarDay | undefined {
  const moment = momentOf(text)
  return moment && CalendarDay.inVietnam(moment)
}

/** A time as Vietnam's clocks show it; empty when the text is none. */
export const vietnamText = (text: string | undefined, pattern: string): string =>
  momentOf(text)?.toUtc().plus({ hours: 7 }).format(pattern) ?? ''
