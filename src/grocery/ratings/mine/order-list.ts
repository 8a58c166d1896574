/*
 * Sets up a paged list for orders whose server pages by offset: each answer names the offset at
 * which the next one starts.
 */
import type { GroceryRefusal } from '@/grocery/base/core/grocery-client'
import type { HttpFailure } from '@/platform/http/client'
import type { Result } from '@/platform/result/result'
import { PagedList } from '@/platform/state/paged-list'
import type { OrderRatingPage } from './user-rating-api'

/**
 * The second parameter keeps the whole answer reachable, so that views can read its total and
 * empty content.
 */
export type OrderList<T> = PagedList<T, OrderRatingPage<T>>

/** Orders that can be rated, or were. */
export const orderList = <T extends { orderNumber: string }>(
  fetch: (skip: number) => Promise<Result<OrderRatingPage<T>, HttpFailure | GroceryRefusal>>,
): OrderList<T> =>
  new PagedList({
    // Page number and filter are ignored. The first request has no answer before it and asks from
    // 0.
    fetch: (_page, _filter, before?: OrderRatingPage<T>) => fetch(before?.skip ?? 0),
    itemsOf: ({ orders }) => orders,
    // A skip of 0 ends the list, as it would otherwise ask for the first page again.
    hasMore: ({ skip }) => skip !== 0,
    idOf: ({ orderNumber }) => orderNumber,
  })
