import { useEffect, useState } from 'react'
import type { Codec } from '@/platform/json/record'
import { ok } from '@/platform/result/result'
import { PagedList } from '@/platform/state/paged-list'
import { useOwnBloc } from '@/platform/state/use-bloc'
import { fetchItems } from './group-buy-api'

interface FirstPage<T> {
  items: readonly T[]
  total: number
  limit: number
  /** Where the other pages come from. */
  url: string
}

/** A list whose first page has come with the page's layout. With another layout it starts anew. */
export function useContinuedList<T>(first: FirstPage<T>, of: Codec<T>, idOf?: (item: T) => string) {
  const [source] = useState({ first })
  const list = useOwnBloc(() => {
    const list = new PagedList<T, readonly T[]>({
      fetch: async (page) => {
        const { items, url, limit } = source.first
        return page === 1 ? ok(items) : fetchItems(url, of, { page, limit })
      },
      itemsOf: (items) => items,
      hasMore: (_, count) => source.first.url !== '' && count < source.first.total,
      ...(idOf && { idOf }),
    })
    // At once: the items are there already.
    void list.open()
    return list
  })
  useEffect(() => {
    if (source.first === first) return
    source.first = first
    void list.refresh()
  }, [source, list, first])
  return list
}
