import { nested } from '@/grocery/base/goods/product-fields'
import { int, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** What a button of the game does. */
export const RFGameAction = record({
  label: text(),
  /** Counts only without a link: "sharing", "remind_order". */
  actionType: text('action_type'),
  deeplink: text(),
  // Some buttons have their link here.
  otherDeeplink: text('deep_link'),
})
export type RFGameAction = Of<typeof RFGameAction>

export const linkOf = ({ deeplink, otherDeeplink }: RFGameAction): string => deeplink || otherDeeplink

export const RFGameRule = record({
  title: text(),
  /** HTML; without it there is nothing to read. */
  description: text(),
  actionLabel: text('action_label'),
})
export type RFGameRule = Of<typeof RFGameRule>

/** A step of a guide. Its texts are HTML. */
export const RFGameStep = record({
  label: text(),
  description: text(),
  icon: text(),
  rule: nested(RFGameRule),
})
export type RFGameStep = Of<typeof RFGameStep>

export const RFGameTab = record({
  label: text(),
  /** One of `TabType`; others are empty. */
  type: int(),
  /** The query of its histories. */
  params: text(),
})
export type RFGameTab = Of<typeof RFGameTab>

export const TabType = { guide: 1, activities: 2 } as const
