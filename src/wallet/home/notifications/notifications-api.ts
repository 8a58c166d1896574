import { channel, inPassing } from '@/platform/host/host'
import { maybe, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { mapResult } from '@/platform/result/result'
import { Cubit } from '@/platform/state/cubit'
import { walletClient } from '../../base/client/wallet-client'
import { ofLaunch } from '../../base/session/of-launch'

/** How many wait to be read. */
export const unreadCount = ofLaunch(new Cubit(0))

declare module '@/platform/host/contract' {
  interface HostCalls {
    /** Keeps a number in the app's own preferences: "notify_count" is how many of the wallet's notifications are unread. */
    '/preferences setInt'(argument: [{ key: string; value: number }]): void
  }
}

/** An answer without the number leaves the last one. */
export async function refreshUnreadCount(): Promise<void> {
  const answer = await walletClient('mobile', { mayBeEmpty: true }).get(
    '/notification/notifications/unread',
    {
      as: record({ quantity: maybe.int() }),
    },
  )
  if (answer.ok && answer.value.quantity !== undefined) unreadCount.update(answer.value.quantity)
  const value = unreadCount.state
  void channel('/preferences').call('setInt', [{ key: 'notify_count', value }], inPassing)
}

/** The transaction that a notification is about. */
const TransactionPlace = record({
  orderId: maybe.text('order_id'),
  transType: maybe.text('trans_type'),
  transId: maybe.text('trans_id'),
  /** "1" for the wallet's own money, else cashback. */
  paymentSourceType: maybe.text('payment_source_type'),
  flowType: maybe.text('flow_type'),
})

const Notification = record({
  id: maybe.text(),
  title: maybe.text(),
  body: maybe.text(),
  icon: maybe.text('icon_url'),
  kind: maybe.text('notification_sub_type'),
  createdAt: maybe.text('created_at'),
  isRead: maybe.bool('is_read'),
  transaction: maybe.one(TransactionPlace, 'additional_info'),
})
export type Notification = Of<typeof Notification>

const NotificationPage = record({
  pageCount: maybe.int('total_page'),
  notifications: strict.rows(Notification),
})

export async function fetchNotifications(page: number) {
  const answer = await walletClient('mobile', { mayBeEmpty: true }).get('/notification/notifications', {
    query: { page, pageSize: 10 },
    as: NotificationPage,
  })
  return mapResult(answer, ({ pageCount = 0, notifications = [] }) => ({
    notifications,
    hasMore: page < pageCount,
  }))
}

/** Marks these as read, or all there are. */
export const markRead = (ids: readonly string[] | 'all') =>
  walletClient('mobile').put('/notification/notifications/mark-read', {
    ids: ids === 'all' ? [] : ids,
    all: ids === 'all',
  })
