import { bool, int, list, maybe, one, or, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { ThemeConfig } from './lw-configs'

export const LuckyWheelButton = record({
  label: text(),
  deeplink: text(),
  isPrimary: bool('is_primary'),
})
export type LuckyWheelButton = Of<typeof LuckyWheelButton>

const RewardEntity = record({
  id: int(),
  cashBackPercent: int('cash_back_percent'),
  orderAmountDescription: text('order_amount_description'),
  orderAmountColor: text('order_amount_color'),
  cashBackValueDescription: text('cash_back_value_description'),
  cashBackColor: text('cash_back_color'),
  giftImageUrl: text('gift_image_url'),
})
export type RewardEntity = Of<typeof RewardEntity>

/** What a turn has won: one thing, or cards of which the buyer picks one. */
export const RewardInfo = record({
  description: text(),
  subDescription: text('sub_description'),
  rewards: list(RewardEntity),
  /** The place of the card that is recommended. */
  indexRecommend: or(maybe.int('index_recommend'), 2),
  bottomSheetInfo: one(record({ title: text(), description: text() }), 'bottom_sheet_info'),
  buttons: list(LuckyWheelButton),
})
export type RewardInfo = Of<typeof RewardInfo>

const ButtonDescription = record({
  /** "spin" turns the wheel; others follow the link. */
  action: text(),
  /** 1 for a step that can be done now, 3 for one that has been. */
  status: int(),
  description: text(),
  deeplink: text(),
})
export type ButtonDescription = Of<typeof ButtonDescription>

/** Something that the buyer does for a turn. */
const Step = record({
  title: text(),
  description: text(),
  expiredDate: text('expired_date'),
  /** Seconds left; 0 for a step without an end. */
  expiredTime: int('expired_time'),
  buttonDescription: one(ButtonDescription, 'button_description'),
})
export type Step = Of<typeof Step>

export const LuckyWheelEntity = record({
  campaignId: int('campaign_id'),
  /** Not empty when the buyer may not play now. */
  errMsg: text('err_msg'),
  errImg: text('err_img'),
  errButtons: list(LuckyWheelButton, 'err_buttons'),
  totalParts: int('total_parts'),
  buyerPlayTurn: text('buyer_play_turn'),
  buyerPlayTurnNumber: int('buyer_play_turn_number'),
  /** What others have won. */
  buyerWinnings: list(text(), 'buyer_winnings'),
  playGuide: one(record({ title: text(), steps: list(Step) }), 'play_guide'),
  /** Cards of an earlier turn, of which none has been picked yet. */
  lastWinning: maybe.one(RewardInfo, 'last_winning'),
  rulesHtml: text('rules_html'),
  resourcesImageUrl: text('resources_image_url'),
  themeConfig: one(ThemeConfig, 'theme_config'),
})
export type LuckyWheelEntity = Of<typeof LuckyWheelEntity>

/** What the server has drawn. */
export const LuckyWheelPlay = record({
  /** The part of the wheel that lies under the pointer in the end. */
  index: int(),
  /** 0 for a turn that couldn't be played, 1 for cards to pick from, 3 for money, 4 for a gift. */
  type: int(),
  campaignId: int('campaign_id'),
  rewardInfo: one(RewardInfo, 'reward_info'),
  errMsg: text('err_msg'),
  errImg: text('err_img'),
})
export type LuckyWheelPlay = Of<typeof LuckyWheelPlay>
