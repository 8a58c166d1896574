/*
 * Describes how one line of a station's history is read from the service and derives what the
 * pages show of it. A list row takes its status from `statusOf`, while `transactionOf` builds the
 * full `StationTransaction` for the page of one withdrawal. Both look up a withdrawal's status in
 * the same `withdrawals` table, so a change there reaches both.
 */
import { DateTime } from '@/platform/format/date-time'
import { maybe, or, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { hiddenNumber } from '../../../base/linked-banks/bank-texts'
import type { MoneyStatus } from '../../../base/results/money-end'
import { partner } from '../partner'
import type { StationTransaction } from './transaction'

/** A line of a station's history. */
export const Entry = record({
  id: strict.int('transactionID'),
  status: strict.int(),
  created: or(strict.text('createdDate'), ''),
  amount: or(strict.real(), 0),
  fee: maybe.real('chargeAmount'),
  bankAccountNo: strict.text(),
  bankAccountName: maybe.text(),
  bankName: maybe.text(),
  stationType: strict.int(),
  description: maybe.text('stationDescription'),
  message: maybe.text('detailMessage'),
  transactionType: strict.int(),
  approved: maybe.text('approvedTime'),
})
export type Entry = Of<typeof Entry>

/**
 * A missing or unreadable date becomes 0. Such entries sort last under `newestFirst`, and
 * `transactionOf` turns a 0 for `approved` into no `receivedAt`.
 */
const momentOf = (text: string | undefined): number => DateTime.parse(text)?.valueOf() ?? 0

export const newestFirst = (one: Entry, other: Entry): number =>
  momentOf(other.created) - momentOf(one.created)

/** "20/11/2023" */
export const dayOf = ({ created }: Entry): string => DateTime.parse(created)?.format('dd/MM/yyyy') ?? ''

/** Only these have more to tell. */
export const isWithdrawal = ({ stationType }: Entry): boolean => stationType === -4

/** How it stands; nothing where the service uses a number that isn't known here. */
export function statusOf({ transactionType, status = -1 }: Entry): MoneyStatus | undefined {
  if (status === -1) return undefined
  // Types other than 4 have two outcomes: 1 is a success, and whatever else is a failure.
  if (transactionType !== 4) return status === 1 ? 'success' : 'failure'
  // A number past the table's end, such as 6, gives undefined.
  return withdrawals[status]
}

/**
 * The index is the service's status: 0 to 2 are unknown, 3 is a success, 4 and 5 are failures.
 */
const withdrawals: readonly MoneyStatus[] = ['unknown', 'unknown', 'unknown', 'success', 'failure', 'failure']

/** A withdrawal of the history, with all that is known of it. */
export const transactionOf = (entry: Entry): StationTransaction => ({
  id: String(entry.id ?? ''),
  amount: Math.trunc(entry.amount),
  fee: Math.trunc(entry.fee ?? 0),
  bankName: entry.bankName ?? '',
  accountNumber: entry.bankAccountNo ? hiddenNumber(entry, partner.state.phone) : '',
  holder: entry.bankAccountName ?? '',
  at: momentOf(entry.created),
  status: withdrawals[entry.status ?? -1] ?? 'failure',
  message: entry.message ?? '',
  receivedAt: momentOf(entry.approved) || undefined,
})
