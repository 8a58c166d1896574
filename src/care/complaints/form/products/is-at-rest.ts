import { CalendarDay } from '@/platform/format/calendar-day'
import type { DateTime } from '@/platform/format/date-time'
import { isDayOff } from '../../../base/day-off'

/** Whether customer care is away at a moment: it works from 8:00 to 17:30. */
export function isAtRest(moment: DateTime): boolean {
  const { hour, minute } = moment.toUtc().plus({ hours: 7 })
  const minutes = hour * 60 + minute
  return isDayOff(CalendarDay.inVietnam(moment)) || minutes < 8 * 60 || minutes > 17 * 60 + 30
}
