import { CalendarDay } from '@/platform/format/calendar-day'
import { writeDate } from '@/platform/format/date-pattern'
import { DateTime } from '@/platform/format/date-time'

/** How long ago a message came, in the fewest words: a time for today's, a date for old ones. */
export function timeAgo(timestamp: number, now = DateTime.now()): string {
  const moment = new DateTime(timestamp)
  const seconds = Math.trunc((now.epoch - timestamp) / 1000)
  // The phone's clock may be behind.
  if (Math.abs(seconds) < 3600) {
    if (seconds >= 60) return `${Math.trunc(seconds / 60)} phút trước`
    return seconds > 0 ? `${seconds} giây trước` : 'Vừa mới'
  }
  const days = dayOf(now).daysSince(dayOf(moment))
  if (days === 0) return writeDate(moment, 'HH:mm')
  return days === 1 ? 'Hôm qua' : writeDate(moment, 'd/M/yyyy')
}

const dayOf = ({ year, month, day }: DateTime) => new CalendarDay(year, month, day)
