import { DateTime } from '@/platform/format/date-time'

/** Which part of a history is shown; all of it when both are absent. */
export interface HistoryFilter {
  month?: Month | undefined
  /** The server's code. */
  status?: string | undefined
}

export interface Month {
  month: number
  year: number
}

export const isFiltering = ({ month, status }: HistoryFilter): boolean =>
  month !== undefined || status !== undefined

/** Five months, the newest first: the present one and those before it, or only full ones. */
export function recentMonths({ hasPresent }: { hasPresent: boolean }): readonly Month[] {
  const today = DateTime.now()
  const newest = today.month - (hasPresent ? 0 : 1)
  return [0, 1, 2, 3, 4].map((back) => {
    const { month, year } = DateTime.local(today.year, newest - back)
    return { month, year }
  })
}
