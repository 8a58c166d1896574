import type { DateRange } from '@/common/ui/dates/show-date-range-picker'
import { DateTime } from '@/platform/format/date-time'
import { formatCurrency } from '@/platform/format/money'
import type { Detail } from '../base/kit/receipt'
import type { TransactionReference } from './pages'

/** A movement of money as the history shows it. */
export interface Entry {
  /** Tells it apart: what came in and what went out by one transaction share its number. */
  id: string
  title: string
  time: DateTime
  /** With its sign: "- 150.000 đ". */
  amount: string
  isIncome: boolean
  status: EntryStatus
  reference: TransactionReference
  /** What else is known of it. */
  rows: readonly Detail[]
}

export interface EntryStatus {
  label: string
  /** A CSS colour. */
  color: string
}

export interface EntryPage {
  entries: readonly Entry[]
  isLast: boolean
}

/** "150.000 đ" */
export const money = (amount: number): string => `${formatCurrency(amount)} đ`

export const signed = (amount = 0, isIncome: boolean): string => `${isIncome ? '+' : '-'} ${money(amount)}`

/** The first and the last millisecond that a history is asked for. */
export interface Period {
  from: number
  to: number
}

/** Whole days; all that there is when there are none. */
export function periodOf(days: DateRange | undefined): Period {
  // Nothing older is kept.
  const first = DateTime.local(2018, 9, 1).epoch
  // A slow clock would leave out what was just paid.
  if (!days) return { from: first, to: Date.now() + 86_400_000 }
  const [from, to] = days
  return {
    from: Math.max(DateTime.local(from.year, from.month, from.day).epoch, first),
    to: DateTime.local(to.year, to.month, to.day + 1).epoch - 1,
  }
}
