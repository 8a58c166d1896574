import { nested, rows, unlessEmpty } from '@/grocery/base/goods/product-fields'
import { maybe, or, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { BannerItem } from '../banners/banner-item'
import { ReferralBuyerVoucher } from '../vouchers/buyer-voucher'

const ReferralInfo = record({
  referralCode: text('referral_code'),
  partnerFullName: text('partner_full_name'),
  /** The kind of reward: 1 money for the grocery's wallet, 2 vouchers, 3 a gift. */
  issueType: or(maybe.int('issue_type'), 2),
  issueTopDesc: text('issue_top_desc'),
  issueBottomDesc: text('issue_bottom_desc'),
})

const EndDate = {
  labelEndDate: text('label_end_date'),
  valueEndDate: text('value_end_date'),
  colorEndDate: text('color_end_date'),
  labelButton: text('label_button'),
}

const ReferralTopUp = record({ topUpName: text('top_up_name'), ...EndDate })
export type ReferralTopUp = Of<typeof ReferralTopUp>

const ReferralGift = record({
  giftName: text('gift_name'),
  ...EndDate,
  description: text(),
  labelStartDate: text('label_start_date'),
  valueStartDate: text('value_start_date'),
})
export type ReferralGift = Of<typeof ReferralGift>

/** What a redeemed code has brought. */
export const ReferralData = record({
  referralInfo: nested(ReferralInfo, 'referral_info'),
  vouchers: rows(nested(ReferralBuyerVoucher)),
  topUpGrelbyWallets: rows(nested(ReferralTopUp), 'top_up_grelby_wallets'),
  gift: unlessEmpty(ReferralGift),
  /** Several gifts come here, with or without the first one in `gift`. */
  gifts: rows(nested(ReferralGift)),
  banners: rows(nested(BannerItem)),
})
export type ReferralData = Of<typeof ReferralData>

/** The same, as it comes before anything is redeemed. */
export const ReferralConditionData = record({
  ...ReferralData.fields,
  referralInfo: nested(ReferralInfo, 'ref_info'),
})
