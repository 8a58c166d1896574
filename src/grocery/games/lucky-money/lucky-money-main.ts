import { exactly, nested } from '@/grocery/base/goods/product-fields'
import { bool, int, list, real, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

export const LuckyMoneyAction = record({
  label: text(),
  deeplink: text(),
  /** Counts where the other is empty. */
  deepLink: text('deep_link'),
  /** What the button does without a link: "claim", "open_package", in any letter case. */
  actionType: text('action_type'),
})
export type LuckyMoneyAction = Of<typeof LuckyMoneyAction>

const Step = record({
  image: text(),
  title: text(),
  /** HTML, as the next text. */
  description: text(),
  subDescription: text('sub_description'),
  isStepSelected: bool('is_step_selected'),
})

export const PlayGuideEntity = record({
  /** HTML. */
  title: text(),
  steps: list(nested(Step)),
})
export type PlayGuideEntity = Of<typeof PlayGuideEntity>

/** The buyer's collected lucky money, and how the game goes on. */
export const LuckyMoneyMain = record({
  /** HTML. */
  titleHeader: text('title_header'),
  expirationDate: text('expiration_date'),
  /** In đồng. */
  numberMoney: int('number_money'),
  imageHeader: text('image_header'),
  /** HTML. */
  descriptionProgress: text('description_progress'),
  /** From 0 to 1. */
  percentProgress: real('percent_progress'),
  imageProgress: text('image_progress'),
  titleProgress: text('title_progress'),
  playGuide: nested(PlayGuideEntity, 'play_guide'),
  rulesHtml: text('rules_html'),
  imgBgRules: text('img_bg_rules'),
  imgBgRulesCoin: text('img_bg_rules_coin'),
  actions: list(nested(LuckyMoneyAction)),
  status: exactly(['START', 'IN_GAME', 'CLAIM', 'END'], 'status'),
})
export type LuckyMoneyMain = Of<typeof LuckyMoneyMain>
