import { nested } from '@/grocery/base/goods/product-fields'
import { bool, int, list, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** A button that the server has put somewhere: it opens a link, or does something on the page. */
export const DailyCheckInAction = record({
  label: text(),
  deepLink: text('deep_link'),
  /** "turn_on_remind", "turn_off_remind", "buy_now" or "notification_on". */
  actionType: text('action_type'),
  isPrimary: bool('is_primary'),
})
export type DailyCheckInAction = Of<typeof DailyCheckInAction>

/** Celebrates a special gift. Title and description are HTML. */
export const SpecialGiftPopup = record({
  title: text(),
  value: text(),
  description: text(),
  backgroundImage: text('background_image'),
  giftImage: text('gift_image'),
  coinImage: text('coin_image'),
  actions: list(nested(DailyCheckInAction)),
})
export type SpecialGiftPopup = Of<typeof SpecialGiftPopup>

/** Explains a special gift that is still to come. All texts are HTML. */
export const SpecialGiftDescription = record({
  giftImage: text('gift_image'),
  prizeDesc: text('prize_desc'),
  howToGetDesc: text('how_to_get_desc'),
  note: text(),
})
export type SpecialGiftDescription = Of<typeof SpecialGiftDescription>

export const hasValue = (description: SpecialGiftDescription): boolean =>
  Object.values(description).some((part) => part !== '')

/** What the buyer gets on one day. */
export const DailyCheckInGiftItem = record({
  giftImage: text('gift_image'),
  backgroundImage: text('background_image'),
  /** Today's. */
  isCurrent: bool('is_current'),
  isReceived: bool('is_received'),
  value: text(),
  label: text(),
  rewardType: int('reward_type'),
  specialGiftPopup: nested(SpecialGiftPopup, 'special_gift_popup'),
  specialGiftDesc: nested(SpecialGiftDescription, 'special_gift_desc'),
})
export type DailyCheckInGiftItem = Of<typeof DailyCheckInGiftItem>

/** All other gifts are coins. */
export const isSpecial = ({ rewardType }: DailyCheckInGiftItem): boolean => rewardType === 2

/** Asks to allow notifications. */
export const NotificationConfigAlert = record({
  title: text(),
  description: text(),
  image: text(),
  actions: list(nested(DailyCheckInAction)),
})
export type NotificationConfigAlert = Of<typeof NotificationConfigAlert>

/** Points out the reminder. The message is HTML. */
export const ReminderGuidanceEntity = record({ title: text(), message: text(), image: text() })
export type ReminderGuidanceEntity = Of<typeof ReminderGuidanceEntity>

const DailyCheckInErrorAlert = record({
  title: text(),
  message: text(),
  action: nested(DailyCheckInAction),
})

/** The gifts of a campaign, one for each day. A refused check-in brings none, but the reason. */
export const DailyCheckInBoardEntity = record({
  buttonLabel: text('button_label'),
  isRemind: bool('is_remind'),
  gifts: list(nested(DailyCheckInGiftItem)),
  /** HTML. */
  description: text(),
  errImg: text('err_img'),
  errMsgBody: text('err_msg_body'),
  errorAlert: nested(DailyCheckInErrorAlert, 'error_alert'),
  isShowRemindWidget: bool('is_show_remind_widget'),
  notificationConfigAlert: nested(NotificationConfigAlert, 'notification_config_alert'),
  reminderGuidance: nested(ReminderGuidanceEntity, 'reminder_guidance'),
})
export type DailyCheckInBoardEntity = Of<typeof DailyCheckInBoardEntity>

export const todaysGift = ({ gifts }: DailyCheckInBoardEntity): DailyCheckInGiftItem | undefined =>
  gifts.find(({ isCurrent }) => isCurrent)

/** The server's answer to a changed reminder. */
export const UserReminderResult = record({
  title: text(),
  messageRemind: text('message_remind'),
  action: nested(DailyCheckInAction),
})
