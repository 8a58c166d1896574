import { groceryAddresses } from '@/grocery/base/core/grocery-addresses'
import { groceryClient } from '@/grocery/base/core/grocery-client'
import { int, list, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

const NotificationItemConfig = record({
  id: int(),
  /** Items of different types may share an id. */
  type: int(),
  title: text(),
  icon: text(),
  /** 1 is off, all others are on. */
  status: int(),
})
export type NotificationItemConfig = Of<typeof NotificationItemConfig>

const NotificationSection = record({
  label: text(),
  icon: text(),
  items: list(NotificationItemConfig, 'config'),
})
export type NotificationSection = Of<typeof NotificationSection>

const NotificationConfig = record({
  notificationSections: list(NotificationSection, 'configs'),
  /** What to say to a buyer whose phone keeps all notifications away. */
  allowNotificationTitle: text('allow_noti_title'),
  allowNotificationMessage: text('allow_noti_message'),
})
export type NotificationConfig = Of<typeof NotificationConfig>

export const isOn = ({ status }: NotificationItemConfig): boolean => status !== 1

export const fetchNotificationConfig = () =>
  groceryClient.get('/noti-config', { base: groceryAddresses.OG_BAPI_URL(), as: NotificationConfig })

/** Takes all items, changed or not, and answers with what holds from now on. */
export const changeNotificationConfigStatus = (items: readonly NotificationItemConfig[]) =>
  groceryClient.post(
    '/noti-config',
    { configs: items.map(({ id, type, status }) => ({ id, type, status })) },
    { base: groceryAddresses.OG_BAPI_URL(), as: NotificationConfig },
  )
