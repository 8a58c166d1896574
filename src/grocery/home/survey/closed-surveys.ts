import { buyerPreferences } from '@/common/session/buyer'
import { DateTime } from '@/platform/format/date-time'
import { isJsonObject } from '@/platform/json/json-object'
import { readList } from '@/platform/json/readers'

/*
 * The days on which the buyer has closed the survey without an answer, by period:
 * { "2026-Q1": ["2026-02-14T00:00:00.000"] }. Only the last period is kept.
 */

const key = 'did_closed_nps_bottom_sheet_data'

/** After three days the buyer isn't asked again in that period. */
export const checkCanShow = (quarter: string): boolean => closedDates(quarter).size <= 2

export function saveClosedSurvey(quarter: string): void {
  const today = `${DateTime.now().format('yyyy-MM-dd')}T00:00:00.000`
  buyerPreferences.set(key, { [quarter]: [...closedDates(quarter).add(today)] })
}

function closedDates(quarter: string): Set<unknown> {
  const stored = buyerPreferences.json(key)
  return new Set(isJsonObject(stored) ? readList(stored[quarter]) : [])
}
