import { UpdateDobSuggestion } from '@/grocery/base/home/update-dob-suggestion'
import { list, maybe, one, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** Colours are texts like "#3F4B53" everywhere in here. */
export const BadgeEntity = record({
  iconUrl: text('icon_url'),
  text: text(),
  backgroundColor: text('background_color'),
  textColor: text('text_color'),
})
export type BadgeEntity = Of<typeof BadgeEntity>

export const ProfileSubItemEntity = record({
  iconUrl: text('icon_url'),
  text: text(),
  backgroundColor: text('background_color'),
  deeplink: text(),
})
export type ProfileSubItemEntity = Of<typeof ProfileSubItemEntity>

export const ProfileItemEntity = record({
  name: text(),
  icon: text(),
  /** What a tap does; for one that we don't know, its link counts. */
  type: text(),
  deeplink: text(),
  /** Short HTML below the name. */
  subName: text('sub_name'),
  /** The buyer's token for the e-wallet; empty in what is kept from last time. */
  payload: text(),
  badge: maybe.one(BadgeEntity),
  /** HTML that tells why the item can't be used. */
  message: text(),
  /** Explains the item once. */
  tooltipMessage: text('tooltip_message'),
  subItems: list(ProfileSubItemEntity, 'sub_items'),
})
export type ProfileItemEntity = Of<typeof ProfileItemEntity>

const SettingNotificationGuidance = record({
  title: text(),
  message: text(),
  imageUrl: text('image_url'),
})
export type SettingNotificationGuidance = Of<typeof SettingNotificationGuidance>

/** What the server tells about the buyer, and the menu of their page. */
export const ProfileConfig = record({
  profile: one(
    record({
      avatar: text(),
      tierName: text('tier_name'),
      tierIconImage: text('tier_icon_image'),
      backgroundImage: text('background_image'),
      textColor: text('text_color'),
    }),
  ),
  menu: list(record({ type: text(), items: list(ProfileItemEntity) })),
  notificationGuidance: one(SettingNotificationGuidance, 'setting_notification_guidance'),
  updateDobSuggestion: one(UpdateDobSuggestion, 'update_dob_suggestion'),
})
export type ProfileConfig = Of<typeof ProfileConfig>
