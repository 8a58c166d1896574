import { PagedList } from '@/platform/state/paged-list'
import { fetchListTransactionInfo } from './transactions-api'

/** What the buyer's points came from and went to, the latest first. */
export const glimroHistory = () =>
  new PagedList({
    fetch: (page) => fetchListTransactionInfo(page),
    itemsOf: ({ transactions }) => transactions,
    hasMore: ({ total }, count) => count < total,
  })
export type GlimroHistory = ReturnType<typeof glimroHistory>
