/*
 * Posts one page request for a station's transactions, adding who asks through `byPartner`, and
 * unwraps the rows so that callers get a plain array of `Entry` in the result. Filters left out
 * are sent as null.
 */
import type { DateRange } from '@/common/ui/dates/show-date-range-picker'
import { strict } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { mapResult } from '@/platform/result/result'
import { walletClient } from '../../../base/client/wallet-client'
import { byPartner } from '../partner'
import { Entry } from './entry'

export interface EntryFilter {
  /** A number of a `HistoryType`. */
  type?: number | undefined
  days?: DateRange | undefined
}

/** A page of a station's history, counted from 1. */
export async function fetchEntries(page: number, pageSize: number, { type, days }: EntryFilter = {}) {
  const answer = await walletClient('station', { mayBeEmpty: true }).post(
    '/api/mobile/transaction/get-history',
    {
      ...byPartner(),
      PageSize: pageSize,
      Page: page,
      SearchMonth: null,
      Status: null,
      StationType: type ?? null,
      StartDate: days ? String(days[0]) : null,
      EndDate: days ? String(days[1]) : null,
    },
    { as: record({ entries: strict.rows(Entry, 'data') }) },
  )
  // An answer without rows becomes an empty array; a failure is passed on by `mapResult`.
  return mapResult(answer, ({ entries = [] }) => entries)
}
