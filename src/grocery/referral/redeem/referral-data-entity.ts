import { nested, unlessEmpty } from '@/grocery/base/goods/product-fields'
import { list, maybe, or, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { BannerItemEntity } from '../banners/banner-item-entity'
import { ReferralBuyerVoucherEntity } from '../vouchers/buyer-voucher-entity'

const ReferralInfoEntity = record({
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

const ReferralTopUpEntity = record({ topUpName: text('top_up_name'), ...EndDate })
export type ReferralTopUpEntity = Of<typeof ReferralTopUpEntity>

const ReferralGiftEntity = record({
  giftName: text('gift_name'),
  ...EndDate,
  description: text(),
  labelStartDate: text('label_start_date'),
  valueStartDate: text('value_start_date'),
})
export type ReferralGiftEntity = Of<typeof ReferralGiftEntity>

/** What a redeemed code has brought. */
export const ReferralDataEntity = record({
  referralInfo: nested(ReferralInfoEntity, 'referral_info'),
  vouchers: list(nested(ReferralBuyerVoucherEntity)),
  topUpGrelbyWallets: list(nested(ReferralTopUpEntity), 'top_up_grelby_wallets'),
  gift: unlessEmpty(ReferralGiftEntity),
  /** Several gifts come here, with or without the first one in `gift`. */
  gifts: list(nested(ReferralGiftEntity)),
  banners: list(nested(BannerItemEntity)),
})
export type ReferralDataEntity = Of<typeof ReferralDataEntity>

/** The same, as it comes before anything is redeemed. */
export const ReferralConditionDataEntity = record({
  ...ReferralDataEntity.fields,
  referralInfo: nested(ReferralInfoEntity, 'ref_info'),
})
