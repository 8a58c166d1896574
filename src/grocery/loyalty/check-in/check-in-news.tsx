import { useRef, useState } from 'react'
import { pubSub } from '@/grocery/base/core/pub-sub'
import { showOGDialog } from '@/grocery/base/dialogs/show-og-dialog'
import { openPage } from '@/grocery/base/grocery-pages'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { handleOpenNotificationSystemSetting } from '@/grocery/base/notifications/suggest-notification'
import { showOGBottomSheet } from '@/grocery/base/ui/show-og-bottom-sheet'
import { checkPermission } from '@/platform/device/permissions'
import { appInFront, useNavigator, useRoute } from '@/platform/navigation/use-route'
import { useBlocListener, useSignal } from '@/platform/state/use-bloc'
import type { DailyCheckInBoardBloc } from './daily-check-in-board-bloc'
import type {
  DailyCheckInAction,
  NotificationConfigAlert,
  SpecialGiftPopup,
} from './daily-check-in-board-entity'
import { type CheckInNotice, DailyCheckInSnackBar } from './daily-check-in-snack-bar'
import { NotificationConfigDialog } from './notification-config-dialog'
import { SpecialGiftDesc } from './special-gift-desc'

interface CheckInNewsProps {
  board: DailyCheckInBoardBloc
  onCampaignEnd: () => void
  onBuyNow: () => void
}

/** Tells the buyer what has come of a check-in or a changed reminder, and does what its buttons say. */
export function CheckInNews({ board, onCampaignEnd, onBuyNow }: CheckInNewsProps) {
  const [notice, setNotice] = useState<CheckInNotice>()
  const navigator = useNavigator()
  const route = useRoute()
  // The buyer has gone to allow notifications, and gets the reminder with them.
  const isReminderAwaited = useRef(false)

  const remindAfterSettings = () => {
    if (isReminderAwaited.current) board.changeReminder({ isRemind: true, isFromOnResume: true })
    isReminderAwaited.current = false
  }
  useBlocListener(appInFront, (isInFront) => {
    if (isInFront) remindAfterSettings()
  })

  const act = async (actionType: string, { isForReminder = false } = {}) => {
    switch (actionType) {
      case 'turn_on_remind':
      case 'turn_off_remind':
        return board.changeReminder({ isRemind: actionType === 'turn_on_remind' })
      case 'buy_now':
        return onBuyNow()
      case 'notification_on':
        isReminderAwaited.current = isForReminder
        await handleOpenNotificationSystemSetting()
        // Where the system asks by itself, the buyer never leaves the page.
        if ((await checkPermission('notifications')) === 'granted') remindAfterSettings()
    }
  }

  const askForNotifications = async (alert: NotificationConfigAlert) => {
    if (!alert.title && !alert.description) return
    const action = await showOGDialog<DailyCheckInAction>(<NotificationConfigDialog alert={alert} />, {
      isDismissible: false,
      label: alert.title,
    })
    if (action?.deepLink) void goToUrl(action.deepLink)
    else if (action) void act(action.actionType, { isForReminder: true })
  }
  const celebrate = async (specialPopUp: SpecialGiftPopup) => {
    const action = await openPage('ogDailyCheckInSpecialGiftPopup', { specialPopUp })
    if (action) void act(action.actionType)
  }

  useSignal(board.news, (news) => {
    const isOnTop = navigator.isTop(route)
    switch (news.kind) {
      case 'DailyCheckInGiftReceivedSuccess':
        return pubSub.refreshGrelbyWalletBalance.send()
      case 'DailyCheckInGiftReceivedFail':
        return news.message && setNotice({ ...news, type: 'error' })
      case 'DailyCheckInBoardRemindSuccess':
        return setNotice({ ...news, type: 'info', isShowCloseButton: true })
      case 'DailyCheckInCampaignEnd':
        return onCampaignEnd()
      case 'SpecialGiftPopupShow':
        return isOnTop && void celebrate(news.specialGiftPopup)
      case 'SpecialGiftDescriptionShow':
        return void showOGBottomSheet(<SpecialGiftDesc description={news.specialGiftDesc} />, {
          label: 'Hộp quà bí mật',
        })
      case 'NotificationConfigAlertShow':
        return isOnTop && void askForNotifications(news.notificationConfigAlert)
    }
  })

  return (
    notice && (
      <DailyCheckInSnackBar
        notice={notice}
        onActionClicked={(actionType) => void act(actionType)}
        onClose={() => setNotice(undefined)}
      />
    )
  )
}
