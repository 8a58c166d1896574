import { PagedList } from '@/platform/state/paged-list'
import { getListTopupHistory, type TopupFilter } from './history-api'

/** The top-ups that match a filter, in the server's order. */
export const topupHistory = () =>
  new PagedList({
    fetch: getListTopupHistory,
    itemsOf: ({ transactions }) => transactions,
    hasMore: ({ total }, count) => count < total,
    idOf: ({ orderCode }) => orderCode,
    filter: {} as TopupFilter,
  })
