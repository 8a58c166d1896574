import { groceryStatusClient } from '@/grocery/base/core/grocery-client'
import { nested } from '@/grocery/base/goods/product-fields'
import { list, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** The points that each rank needs. */
export const fetchQeltLoyaltyDetailInfo = () =>
  groceryStatusClient.get('/loyalty/qelt-tier-detail', { query: { version: 1 }, as: BottomSheet })

/** The points that each rank earns. */
export const fetchGlimroEarnTier = () =>
  groceryStatusClient.get('/loyalty/glimro-earn-tier', { as: GlimroEarnTierInfo })

const Tier = record({
  /** HTML. */
  tierName: text('tier_name'),
  tierIcon: text('tier_icon'),
  /** Colours, as hexadecimal texts. */
  tierBg: text('tier_bg'),
  tierBgEnd: text('tier_bg_end'),
  textColor: text('text_color'),
})
export type Tier = Of<typeof Tier>

const TierCondition = record({
  ...Tier.fields,
  /** The points that it needs. */
  nvm: text(),
})
export type TierCondition = Of<typeof TierCondition>

const BottomSheet = record({
  conditions: list(nested(TierCondition)),
  notifyDescription: text('notify_description'),
})

const GlimroEarnTierEntity = record({
  ...Tier.fields,
  /** What fresh food earns, and what other goods do; "0" for nothing. */
  fresh: text(),
  nonFresh: text('non_fresh'),
})
export type GlimroEarnTierEntity = Of<typeof GlimroEarnTierEntity>

const GlimroEarnTierInfo = record({
  title: text(),
  /** HTML. */
  description: text(),
  titleInformation: text('title_information'),
  informations: list(nested(GlimroEarnTierEntity)),
})
