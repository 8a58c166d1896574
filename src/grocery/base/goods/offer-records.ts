import { bool, int, list, maybe, object, or, real, strict, text } from '@/platform/json/fields'
import { type Field, type Of, record } from '@/platform/json/record'
import { nested } from './product-fields'

/*
 * What a product tells around the step into the cart: messages, popups, gifts, offers, missions.
 */

/** Shown from the start, or once the buyer takes more than the promotion allows. */
export const MessageInfo = record({ isAlwaysShow: bool('is_always_show'), content: text() })
export type MessageInfo = Of<typeof MessageInfo>

export const NotificationInfo = record({ itemCategory: text('item_category'), weight: int() })
export type NotificationInfo = Of<typeof NotificationInfo>

/** The question whether the buyer is over 18. */
export const WarningPopup = record({
  text: text(),
  secondaryText: text('secondary_text'),
  btnText: text('btn_text'),
  secondaryBtnText: text('secondary_btn_text'),
  isShow: bool('is_show'),
})
export type WarningPopup = Of<typeof WarningPopup>

export const ProductPopUpAction = record({
  label: text(),
  value: text(),
  metadata: nested(record({ params: text() })),
})
export type ProductPopUpAction = Of<typeof ProductPopUpAction>

/** What comes up in place of the first unit, for a product that is sold out for now. */
export const ProductPopupEntity = record({
  image: text(),
  title: text(),
  message: text(),
  actions: list(nested(ProductPopUpAction), 'action'),
})
export type ProductPopupEntity = Of<typeof ProductPopupEntity>

/** The message for who wants more than there is. */
export const ExceededLimitSnackBar = record({ title: text(), message: text() })
export type ExceededLimitSnackBar = Of<typeof ExceededLimitSnackBar>

const constraint = {
  totalNeedToBuy: or(maybe.int('total_need_to_buy'), -1),
  totalPriceNeedToBuy: or(maybe.int('total_price_need_to_buy'), -1),
}

const campaignIds = or(strict.list(strict.int()), [])

export const GiftInfo = record({
  bgColor: text('bg_color'),
  label: text(),
  icon: text(),
  title: text(),
  image: text(),
  campaignIds: {
    ...campaignIds,
    key: 'campaign_ids',
    read: (value) => campaignIds.read(Array.isArray(value) ? value : []),
  } satisfies Field<readonly number[]>,
  productId: text('product_id'),
  constraint: nested(record(constraint)),
})
export type GiftInfo = Of<typeof GiftInfo>

/** What the cart must hold for a reward: so many units, or so much money, of these products. */
export const OffersConstraint = record({
  ...constraint,
  productConstraintIds: or(strict.list(strict.text(), 'product_constraint_ids'), []),
})
export type OffersConstraint = Of<typeof OffersConstraint>

/** The "buy together" campaign of a product; there is one when its id is above 0. */
export const OffersInfo = record({
  bgColor: text('bg_color'),
  label: text(),
  images: or(strict.list(strict.text()), []),
  limitImage: int('limit_image'),
  icon: text(),
  campaignId: or(maybe.int('campaign_id'), -1),
  constraint: nested(OffersConstraint),
  labelNotAchieved: text('label_not_achieved'),
})
export type OffersInfo = Of<typeof OffersInfo>

/** How much of a promotion is left. A fixed bar stays when the buyer takes more than that. */
export const ProgressBarEntity = record({
  icon: text(),
  progressBarColor: text('progress_bar_color'),
  backgroundColor: text('background_color'),
  text: text(),
  textColor: text('text_color'),
  /** From 0 to 1. */
  progress: { ...real(), read: (value) => Math.min(Math.max(real().read(value), 0), 1) } as Field<number>,
  isFixed: bool('is_fixed'),
})
export type ProgressBarEntity = Of<typeof ProgressBarEntity>

export const MissionLabelEntity = record({ icon: text(), message: text(), value: text() })
export type MissionLabelEntity = Of<typeof MissionLabelEntity>

/** What the buyer shares, and how the sheet for it looks. */
export const MissionContent = record({
  title: text(),
  sharingMessage: text('sharing_message'),
  product: nested(record({ image: text(), title: text() })),
  icon: text(),
})
export type MissionContent = Of<typeof MissionContent>

/** The reward for sharing the product; `metaData` goes back with the request for the link. */
export const SharedMissionEntity = record({
  label: nested(MissionLabelEntity),
  deeplink: text(),
  content: nested(MissionContent),
  metaData: object('meta_data'),
})
export type SharedMissionEntity = Of<typeof SharedMissionEntity>
