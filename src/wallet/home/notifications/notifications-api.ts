import { strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { mapResult } from '@/platform/result/result'
import { Cubit } from '@/platform/state/cubit'
import { walletClient } from '../../base/client/wallet-client'
import { ofLaunch } from '../../base/session/of-launch'

/** How many wait to be read. */
export const unreadCount = ofLaunch(new Cubit(0))

/** An answer without the number leaves the last one. */
export async function refreshUnreadCount(): Promise<void> {
  const answer = await walletClient('mobile').get('/notification/notifications/unread', {
    as: record({ quantity: strict.int() }),
  })
  if (answer.ok && answer.value.quantity !== undefined) unreadCount.update(answer.value.quantity)
}

/** The transaction that a notification is about. */
const TransactionPlace = record({
  orderId: strict.text('order_id'),
  transType: strict.text('trans_type'),
  transId: strict.text('trans_id'),
  /** "1" for the wallet's own money, else cashback. */
  paymentSourceType: strict.text('payment_source_type'),
  flowType: strict.text('flow_type'),
})

const Notification = record({
  id: strict.text(),
  title: strict.text(),
  body: strict.text(),
  icon: strict.text('icon_url'),
  kind: strict.text('notification_sub_type'),
  createdAt: strict.text('created_at'),
  isRead: strict.bool('is_read'),
  transaction: strict.one(TransactionPlace, 'additional_info'),
})
export type Notification = Of<typeof Notification>

const NotificationPage = record({
  pageCount: strict.int('total_page'),
  notifications: strict.list(Notification),
})

export async function fetchNotifications(page: number) {
  const answer = await walletClient('mobile').get('/notification/notifications', {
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
