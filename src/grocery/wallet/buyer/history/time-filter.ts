/*
 * Turns a choice of time into the start and end that the transaction request takes, in whole
 * seconds and by local calendar days.
 */
import { CalendarDay } from '@/platform/format/calendar-day'
import { DateTime } from '@/platform/format/date-time'
import type { ListTransactionParams } from '../wallet-api'

export interface TimeFilter {
  label: string
  /** How many days it looks back; nothing for all times. */
  days?: number
}

export const defaultTime: TimeFilter = { label: 'Tất cả' }

export const timeFilters: readonly TimeFilter[] = [
  defaultTime,
  { label: '7 ngày trước', days: 7 },
  { label: '14 ngày trước', days: 14 },
  { label: '30 ngày trước', days: 30 },
]

/** The buyer chooses its days. */
export const customTime: TimeFilter = { label: 'Tùy chọn' }

export type TimeWindow = Omit<ListTransactionParams, 'skip'>

export function windowOf({ days }: TimeFilter): TimeWindow {
  // The custom time has no days either and would land here as all times, so its window must come
  // from windowBetween.
  if (days === undefined) return { start: 0, end: 0 }
  const today = CalendarDay.today()
  // Today comes on top of the days: 7 on 10 March gives 3 March 00:00:00 to 10 March 23:59:59.
  return windowBetween(today.plus(-days), today)
}

/** Both days are included. */
export const windowBetween = (first: CalendarDay, last: CalendarDay): TimeWindow => ({
  start: DateTime.local(first.year, first.month, first.day).epoch / 1000,
  end: DateTime.local(last.year, last.month, last.day, 23, 59, 59).epoch / 1000,
})
