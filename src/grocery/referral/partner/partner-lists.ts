/*
 * Builds the paged lists of the partner pages by joining a fetch function with the way to read its
 * items and ids. A new list is made on every call, so whoever calls owns it and its state.
 */
import type { HistoryFilter } from '@/grocery/base/history-filter/history-filter'
import { PagedList } from '@/platform/state/paged-list'
import { fetchInvitedUsers, fetchOrders, fetchRewardOrders, fetchRewards } from './partner-api'

/**
 * Compares the count so far with the service's total: for a total of 23, counts of 10 and 20 ask
 * for more and 23 ends the list.
 */
const paged = {
  hasMore: ({ total }: { total: number }, count: number) => count < total,
}

export const invitedUsers = () =>
  new PagedList({
    ...paged,
    fetch: (page) => fetchInvitedUsers(page),
    itemsOf: ({ items }) => items,
    idOf: ({ id }) => id,
  })
export type InvitedUsers = ReturnType<typeof invitedUsers>

/**
 * `fetchOrders` is passed as it is because it takes the page and the filter. The empty starting
 * filter sends no month, year or status.
 */
export const partnerOrders = () =>
  new PagedList({
    ...paged,
    fetch: fetchOrders,
    itemsOf: ({ items }) => items,
    idOf: ({ orderId }) => orderId,
    filter: {} as HistoryFilter,
  })
export type PartnerOrders = ReturnType<typeof partnerOrders>

export const rewardOrders = (id: string) =>
  new PagedList({
    ...paged,
    fetch: (page) => fetchRewardOrders(id, page),
    itemsOf: ({ items }) => items,
    idOf: ({ orderId }) => orderId,
  })

export const allRewards = () =>
  new PagedList({
    ...paged,
    // The wrapper passes the page alone: the second parameter of `fetchRewards` is its options,
    // not a filter.
    fetch: (page) => fetchRewards(page),
    itemsOf: ({ items }) => items,
    idOf: ({ id }) => id,
  })

/** The newest five, as the list or the chart of the page tells them. */
export const newestRewards = ({ isForChart }: { isForChart: boolean }) =>
  new PagedList({
    fetch: (page) => fetchRewards(page, { pageSize: 5, isForChart }),
    itemsOf: ({ items }) => items,
    // Ends the list after its first page, whatever total the service reports.
    hasMore: () => false,
  })
export type NewestRewards = ReturnType<typeof newestRewards>
