/*
 * Works out which months a buyer can pick a statement from, and turns their "yyyyMM" keys into
 * labels.
 */
import { DateTime } from '@/platform/format/date-time'
import type { Company } from './pay-later-api'

/** The months that can have a statement, as "202209", the newest first. */
export function statementMonths(company: Company | undefined, now = DateTime.now()): readonly string[] {
  const first = DateTime.parse(company?.minDate) ?? DateTime.local(2022, 9)
  const last = DateTime.parse(company?.maxDate) ?? DateTime.local(now.year, now.month - 1)
  // Both ends count, hence the 1: from 2024-11 to 2025-01 is 12 + 1 - 11 + 1 = 3. A last month
  // before the first gives zero or less, which becomes an empty list.
  const count = (last.year - first.year) * 12 + last.month - first.month + 1
  return Array.from({ length: Math.max(count, 0) }, (_, back) =>
    DateTime.local(last.year, last.month - back).format('yyyyMM'),
  )
}

/** "202209" reads "Tháng 09/2022". */
export const monthLabel = (month = ''): string =>
  month ? `Tháng ${month.slice(4)}/${month.slice(0, 4)}` : ''
