import type { HistoryFilter } from '@/grocery/base/history-filter/history-filter'
import { PagedList } from '@/platform/state/paged-list'
import { lostTopups } from '../create-topup'
import { getListTopupHistory } from './history-api'

/** The top-ups that match a filter, in the server's order. */
export const topupHistory = () =>
  new PagedList({
    fetch: async (page, filter) => {
      const answer = await getListTopupHistory(page, filter)
      if (answer.ok) void lostTopups.show(answer.value.transactions.map(({ orderCode }) => orderCode))
      return answer
    },
    itemsOf: ({ transactions }) => transactions,
    hasMore: ({ total }, count) => count < total,
    idOf: ({ orderCode }) => orderCode,
    filter: {} as HistoryFilter,
  })
