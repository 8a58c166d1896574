import { text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** The buyer as one who invites friends. */
export const ReferralBuyerConfig = record({
  referralCode: text('referral_code'),
  /** "buyer" for who takes part as a buyer: only they see their friends and rewards. */
  referralType: text('referral_type'),
  /** With "[referral_code]" and "[share_link]" in it. */
  shareTemplate: text('share_template'),
  referralLink: text('referral_link'),
  referralShareLink: text('referral_share_link'),
  /** Of the mini-app. */
  zmaId: text('zma_id'),
  zmaShareLink: text('zma_share_link'),
  referralGuidelineImage: text('referral_guideline_image'),
  /** An article of the help centre. */
  referralGuidelineZendesk: text('referral_guideline_zendesk'),
})
export type ReferralBuyerConfig = Of<typeof ReferralBuyerConfig>
