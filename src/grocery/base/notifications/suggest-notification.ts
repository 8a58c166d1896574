import { session } from '@/common/session/session'
import { openDeviceSettings } from '@/platform/device/device-settings'
import { checkPermission } from '@/platform/device/permissions'
import { bool, int, text } from '@/platform/json/fields'
import { readInt } from '@/platform/json/readers'
import { type Of, record } from '@/platform/json/record'
import { isLogin } from '../core/buyer'
import {
  actionGetTimeRemindNotification,
  actionRequestNotificationPermission,
  actionSetTimeRemindNotification,
} from '../core/grocery-channel'
import { groceryClient } from '../core/grocery-client'
import { nested } from '../goods/product-fields'

/** Asks in a few words to allow notifications. */
export const SuggestNotificationSnackBar = record({
  icon: text(),
  text: text(),
  primaryButtonText: text('primary_btn_text'),
  secondaryButtonText: text('secondary_btn_text'),
  laterText: text('later_text'),
  /** So many seconds it stays away after the buyer has put it off. */
  reminderTime: int('reminder_time'),
  isShowMessage: bool('is_show_message'),
})
export type SuggestNotificationSnackBar = Of<typeof SuggestNotificationSnackBar>

/** The same as a sheet. */
export const SuggestNotificationBottomSheet = record({
  title: text(),
  subText: text('sub_text'),
  primaryButtonText: text('primary_btn_text'),
  secondaryButtonText: text('secondary_btn_text'),
  reminderTime: int('reminder_time'),
  isShowMessage: bool('is_show_message'),
})
export type SuggestNotificationBottomSheet = Of<typeof SuggestNotificationBottomSheet>

const SuggestNotification = record({
  snackBar: nested(SuggestNotificationSnackBar, 'snackbar'),
  bottomSheet: nested(SuggestNotificationBottomSheet, 'bottom_sheet'),
})

const messageTypes = { home: 5, checkoutResult: 2, orderDetail: 3 }

/** The words with which a page asks to allow notifications. */
export const fetchSuggestNotification = (page: keyof typeof messageTypes) =>
  groceryClient.get('/config/suggest-turn-on-notification', {
    query: { message_type: messageTypes[page] },
    as: SuggestNotification,
  })

export const needShowSuggestNotification = async (): Promise<boolean> =>
  isLogin() && (await checkPermission('notifications')) !== 'granted'

/** Whether enough time has passed since the buyer put the question off. */
export async function checkTimeCanShowSuggestNotification(reminderTime: number): Promise<boolean> {
  const putOff = await actionGetTimeRemindNotification()
  if (putOff < 1) return true
  return reminderTime >= 1 && now() - putOff > reminderTime
}

export const setTimeRemindNotification = (): Promise<void> => actionSetTimeRemindNotification(now())

/** Leads to where the buyer allows notifications: the system's question if it may still ask, else its settings. */
export async function handleOpenNotificationSystemSetting(): Promise<void> {
  const status = await checkPermission('notifications')
  if (status !== 'denied' && status !== 'deniedForever') return
  // Android asks from version 13 on, which counts itself as 33.
  const canAsk = status === 'denied' && readInt(session.device.state?.osVersion) >= 33
  if (!canAsk || (await actionRequestNotificationPermission())) void openDeviceSettings('notifications')
}

const now = () => Math.floor(Date.now() / 1000)
