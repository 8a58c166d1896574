import { bool, int, list, one, oneOf, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { AssistantTutorialEntity } from './assistant-tutorial-entity'

/** What the menu offers. Its messages are short HTML; their plain forms are for the statistics. */
export const AssistantItemEntity = record({
  primaryMessage: text('primary_message'),
  rawPrimaryMessage: text('raw_primary_message'),
  secondaryMessage: text('secondary_message'),
  rawSecondaryMessage: text('raw_secondary_message'),
  icon: text(),
  notificationCount: int('notification_count'),
  deeplink: text(),
  type: text(),
  /** In seconds; 0 for what doesn't run out. */
  remainingTime: int('remaining_time'),
  remainingTimeText: text('remaining_time_text'),
})
export type AssistantItemEntity = Of<typeof AssistantItemEntity>

/** What the assistant says by itself, in a bubble beside its button. */
export const AssistantNotification = record({
  icon: text(),
  message: text(),
  deeplink: text(),
  actionType: oneOf(['open_menu', 'go_to_deeplink'], 'action_type', 'open_menu'),
  type: text(),
  remainingTime: int('remaining_time'),
  remainingTimeText: text('remaining_time_text'),
})
export type AssistantNotification = Of<typeof AssistantNotification>

export const AssistantEntity = record({
  isShow: bool('is_show'),
  image: text(),
  notificationCount: int('notification_count'),
  items: list(AssistantItemEntity),
  notifications: list(AssistantNotification),
  /** Seconds for each notification, and between the last and the first. */
  itemNotificationInterval: int('item_notification_interval'),
  loopNotificationInterval: int('loop_notification_interval'),
  tutorial: one(AssistantTutorialEntity),
})
export type AssistantEntity = Of<typeof AssistantEntity>
