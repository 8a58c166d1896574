import { CalendarDay } from '@/platform/format/calendar-day'
import { DateTime } from '@/platform/format/date-time'
import type { Verification } from '../base/session/account-info'

export const verifications: Record<Verification, { text: string; className: string }> = {
  inReview: { text: 'Đang chờ chứng thực', className: 'text-ink/50' },
  verified: { text: 'Đã chứng thực', className: 'text-success' },
  notVerified: { text: 'Chưa chứng thực', className: 'text-brand' },
}

const pattern = 'dd-MM-yyyy HH:mm:ss'

/** The day in a date of the wallet's services. */
export function dayOf(text: string | undefined): CalendarDay | undefined {
  const date = DateTime.read(text, pattern)
  return date && new CalendarDay(date.year, date.month, date.day)
}

/** Birthdays come as the moment in UTC at which the day begins here. */
export function birthdayOf(text: string | undefined): CalendarDay | undefined {
  const date = DateTime.read(text, pattern)
  if (!date) return undefined
  const { year, month, day, hour, minute } = date
  return CalendarDay.inVietnam(DateTime.utc(year, month, day, hour, minute))
}

export const shownDay = (day: CalendarDay | undefined): string => day?.format('dd/MM/yyyy') ?? ''

/** All but the end of an identity paper's number is hidden. */
export const hideNumber = (text = ''): string =>
  text.length < 4 ? text : '*'.repeat(text.length - 3) + text.slice(-3)

/** The first letters of the last two words of a name. */
export const initialsOf = (name: string): string =>
  name
    .split(/\s+/)
    .filter(Boolean)
    .slice(-2)
    .map(([first = '']) => first.toUpperCase())
    .join('')
