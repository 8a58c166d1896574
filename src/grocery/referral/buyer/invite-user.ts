import { text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** A friend who has redeemed the buyer's code. */
export const ReferralBuyerInviteUser = record({
  id: text(),
  fullName: text('full_name'),
  avatar: text(),
  /** As it is to be shown. */
  referredAt: text('referred_at'),
})
export type ReferralBuyerInviteUser = Of<typeof ReferralBuyerInviteUser>
