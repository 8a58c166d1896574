/*
 * Shows the wallet's notifications as a paged list, dims the read ones and leads from a tap to the
 * matter itself. Whether a row looks read comes from the fetched `isRead` together with the local
 * `seen`, which changes at once, before the service knows of it. Tapped ids gather in `tapped` and
 * are sent in one call when the page unmounts, while the button in the header marks everything
 * straight away. Either way the shared unread count is fetched again afterwards, and that count
 * decides whether the button is there.
 */
import { useEffect, useRef, useState } from 'react'
import { PagedListView } from '@/common/ui/frame/paged-list-view'
import { ImageEx } from '@/common/ui/media/image-ex'
import { showToast } from '@/common/ui/toast/show-toast'
import { localDateText } from '@/platform/format/date-texts'
import { DateTime } from '@/platform/format/date-time'
import { PagedList } from '@/platform/state/paged-list'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { PageFrame } from '../../base/kit/page-frame'
import { tellIfSessionOver } from '../../base/kit/tell-failure'
import { logoAddress } from '../../base/linked-banks/bank-texts'
import { isActive } from '../../base/session/account-info'
import { walletSession } from '../../base/session/wallet-session'
import { openPage } from '../../base/wallet-pages'
import { WalletSign } from '../wallet-sign'
import {
  fetchNotifications,
  markRead,
  type Notification,
  refreshUnreadCount,
  unreadCount,
} from './notifications-api'

/** What the wallet has told its user. What was tapped counts as read once the page is left. */
export default function NotificationsPage() {
  const list = useOwnBloc(notificationList)
  const unread = useBloc(unreadCount)
  // Read marks on top of the fetched ones: single ids, or 'all' once the button was used. It is
  // state, so a change redraws the rows.
  const [seen, setSeen] = useState<ReadonlySet<string> | 'all'>(new Set())
  // Ids still to be reported. A ref is enough, as nothing is drawn from them.
  const tapped = useRef<string[]>([])

  useEffect(() => {
    void refreshUnreadCount()
    // The cleanup keeps this very array, so ids must be pushed into it. A new array assigned to
    // `tapped.current` would never be reported.
    const ids = tapped.current
    return () => {
      if (ids.length > 0) void markRead(ids).then(refreshUnreadCount)
    }
  }, [])

  const open = (notification: Notification) => {
    const { id } = notification
    // Without an id there is nothing to report, and a second tap must not add the same id again.
    // The tap still leads on in these cases.
    if (id && !notification.isRead && !tapped.current.includes(id)) {
      tapped.current.push(id)
      // 'all' covers the id already. Otherwise a new Set is needed, because React skips the redraw
      // when it gets the same object back.
      setSeen((before) => (before === 'all' ? before : new Set([...before, id])))
    }
    openNotification(notification)
  }
  const readAll = async () => {
    // Kept for the failure below, which puts the rows back as they looked before the tap.
    const before = seen
    setSeen('all')
    const answer = await markRead('all')
    if (!answer.ok) {
      setSeen(before)
      showToast('Đã có lỗi xảy ra. Vui lòng thử lại!', { status: 'error' })
    }
    await refreshUnreadCount()
  }

  return (
    <PageFrame
      isStill
      title="Thông báo"
      actions={
        unread > 0
          ? [
              <button
                key="all"
                type="button"
                className="h-44 px-12 text-13 font-medium text-wallet"
                onClick={() => void readAll()}
              >
                Đọc tất cả
              </button>,
            ]
          : []
      }
    >
      <PagedListView
        list={list}
        label="Thông báo"
        empty={<p className="p-32 text-center text-14 text-muted">Bạn chưa có thông báo nào</p>}
      >
        {(notification) => (
          <NotificationRow
            {...notification}
            isRead={notification.isRead || seen === 'all' || seen.has(notification.id ?? '')}
            onTap={() => open(notification)}
          />
        )}
      </PagedListView>
    </PageFrame>
  )
}

const notificationList = () =>
  new PagedList({
    // Each page's answer passes through tellIfSessionOver before the list gets it.
    fetch: async (page) => tellIfSessionOver(await fetchNotifications(page)),
    itemsOf: ({ notifications }) => notifications,
    hasMore: ({ hasMore }) => hasMore,
    idOf: ({ id }) => id,
  })

const NotificationRow = ({
  icon,
  title,
  body,
  createdAt = '',
  isRead,
  onTap,
}: Notification & { onTap: () => void }) => (
  <button
    type="button"
    className={`flex w-full gap-12 border-line border-b px-16 py-12 text-left ${isRead ? 'opacity-60' : 'bg-wallet-tint'}`}
    onClick={onTap}
  >
    <ImageEx
      url={logoAddress(icon)}
      className="size-40 shrink-0 rounded-full"
      loadingPlaceHolder={
        <span className="flex size-full items-center justify-center rounded-full bg-white text-wallet">
          <WalletSign name="bell" />
        </span>
      }
    />
    <span className="min-w-0 grow">
      <span className="block text-14 font-medium">{title}</span>
      <span className="mt-2 block text-13 text-body">{body}</span>
      <span className="mt-4 block text-12 text-muted">
        {localDateText(DateTime.parse(createdAt), 'HH:mm dd/MM/yyyy')}
      </span>
    </span>
  </button>
)

/** Leads to what the notification is about, if that can be looked at. */
function openNotification({ kind, transaction }: Notification): void {
  // This kind needs neither a transaction nor an active account. Anything else opens only with a
  // transId and an active account; otherwise the tap just marks the row.
  if (kind === 'account_update_info') void openPage('kyc_info_screen')
  else if (transaction?.transId && isActive(walletSession.state.account)) {
    // The page gets text for each argument: a transaction with only transId 'T1' opens with
    // paymentSourceType '0' and the other three empty.
    const { orderId = '', transType = '', transId, paymentSourceType = '0', flowType = '' } = transaction
    void openPage('transaction_detail', { orderId, transType, transId, paymentSourceType, flowType })
  }
}
