import { nested } from '@/grocery/base/goods/product-fields'
import { int, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** What a button of the game does. */
export const RFGameActionEntity = record({
  label: text(),
  /** Counts only without a link: "sharing", "remind_order". */
  actionType: text('action_type'),
  deeplink: text(),
  // Some buttons have their link here.
  otherDeeplink: text('deep_link'),
})
export type RFGameActionEntity = Of<typeof RFGameActionEntity>

export const linkOf = ({ deeplink, otherDeeplink }: RFGameActionEntity): string => deeplink || otherDeeplink

export const RFGameRuleEntity = record({
  title: text(),
  /** HTML; without it there is nothing to read. */
  description: text(),
  actionLabel: text('action_label'),
})
export type RFGameRuleEntity = Of<typeof RFGameRuleEntity>

/** A step of a guide. Its texts are HTML. */
export const RFGameStepEntity = record({
  label: text(),
  description: text(),
  icon: text(),
  rule: nested(RFGameRuleEntity),
})
export type RFGameStepEntity = Of<typeof RFGameStepEntity>

export const RFGameTabEntity = record({
  label: text(),
  /** One of `TabType`; others are empty. */
  type: int(),
  /** The query of its histories. */
  params: text(),
})
export type RFGameTabEntity = Of<typeof RFGameTabEntity>

export const TabType = { guide: 1, activities: 2 } as const
