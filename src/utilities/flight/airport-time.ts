import { CalendarDay } from '@/platform/format/calendar-day'
import { DateTime } from '@/platform/format/date-time'

/**
 * A flight's time on the clock of its airport: the digits as they were sent, wherever the phone is. It is for showing
 * and for days; `hasDeparted` compares it with now.
 */
export function airportTime(text: string | undefined): DateTime | undefined {
  const [, day, time = '00'] = /^(\d{4}-?\d\d-?\d\d)(?:[T ]([\d:.,]+))?/.exec(text ?? '') ?? []
  return day === undefined ? undefined : DateTime.parse(`${day}T${time}Z`)
}

/** "09:05"; empty for what is no time. */
export const airportClock = (text: string | undefined) => airportTime(text)?.format('HH:mm') ?? ''

/** The day on which a flight leaves or lands, where it does. */
export function airportDay(text: string | undefined): CalendarDay | undefined {
  const time = airportTime(text)
  return time && new CalendarDay(time.year, time.month, time.day)
}

/** Whether a flight left an hour ago or more; one without a time hasn't. Most leave from Vietnam. */
export function hasDeparted(text: string | undefined): boolean {
  const time = airportTime(text)
  return time !== undefined && DateTime.now() >= time.minus({ hours: vietnam - 1 })
}

const vietnam = 7
