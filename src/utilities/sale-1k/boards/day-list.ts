import type { HttpFailure, Refusal } from '@/platform/http/client'
import type { Result } from '@/platform/result/result'
import { PagedList } from '@/platform/state/paged-list'
import type { SaleDay } from '../sale-api'

interface Page<T> {
  days: readonly SaleDay<T>[]
}

type Fetch<T> = (after?: string) => Promise<Result<Page<T>, HttpFailure | Refusal>>

/**
 * The days of a board. The service goes by the last record that it has sent: without one it would begin again, so the
 * list ends there.
 */
export const dayList = <T extends { id: string }>(fetch: Fetch<T>) =>
  new PagedList<SaleDay<T>, Page<T>>({
    fetch: (_, __, before) => fetch(before && lastIn(before)),
    itemsOf: ({ days }) => days,
    hasMore: (page) => lastIn(page) !== undefined,
  })

const lastIn = ({ days }: Page<{ id: string }>) => days.at(-1)?.items.at(-1)?.id || undefined
