import type { DateTime } from './date-time'

/* Times of the day and time spans as the screens show them. A time is shown in the zone that its date is held in. */

export const addZero = (value: number): string => (value > 9 ? `${value}` : `0${value}`)

/** Hours, minutes and seconds with two digits each; the hours may exceed a day. */
export const clockParts = (seconds: number): readonly string[] =>
  [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60, seconds % 60].map(addZero)

/** "09:05"; empty without a date. */
export const hoursAndMinutes = (date?: DateTime | null): string => date?.format('HH:mm') ?? ''

/** The hour of a filter from 0 to 24, "07:00", whose end reads "23:59". */
export function hourText(hour?: number | null): string {
  const whole = Math.trunc(hour ?? 0)
  if (hour === 24) return '23:59'
  return typeof hour === 'number' && hour >= 0 && hour < 24 ? `${addZero(whole)}:00` : `${whole}`
}

/** Minutes and seconds of a time in milliseconds, "02:05" or "61:00"; empty for a negative one. */
export function minutesText(milliseconds: number): string {
  if (milliseconds < 0) return ''
  const seconds = Math.floor(milliseconds / 1000)
  return `${addZero(Math.floor(seconds / 60))}:${addZero(seconds % 60)}`
}

/** 150 minutes are "2g30p". */
export const hoursText = (minutes: number): string => `${Math.floor(minutes / 60)}g${minutes % 60}p`

/** The same for a journey, which may be short or take days: "45p", "2g5p", "1n 1g0p". */
export function journeyText(minutes = 0): string {
  if (minutes < 60) return `${minutes}p`
  const days = Math.floor(minutes / 1440)
  return days > 0 ? `${days}n ${hoursText(minutes % 1440)}` : hoursText(minutes)
}

/** How long ago a moment was, "4 tuần trước"; after a year, the moment itself. */
export function timeSince(date?: DateTime | null): string {
  if (!date) return ''
  // A phone's clock may be behind the server's.
  const seconds = Math.max(0, Math.floor((Date.now() - date.epoch) / 1000))
  const minutes = Math.floor(seconds / 60)
  const hours = Math.floor(minutes / 60)
  const days = Math.floor(hours / 24)
  if (days >= 365) return date.toLocal().format('HH:mm dd/MM/yyyy')
  if (days >= 30) return `${Math.floor(days / 30)} tháng trước`
  if (days >= 7) return `${Math.floor(days / 7)} tuần trước`
  if (days >= 1) return `${days} ngày trước`
  if (hours >= 1) return `${hours} giờ trước`
  if (minutes >= 1) return `${minutes} phút trước`
  return `${seconds} giây trước`
}
