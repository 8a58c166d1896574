import { bool, int, maybe, or, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { nested, rows } from '../goods/product-fields'

/** What keeps the buyer from saving a voucher; "{time}" in it stands for the time left. */
export const VoucherCampaignSnackBar = record({
  message: text('message_snackbar'),
  title: text('title_snackbar'),
  /** Seconds until it no longer holds; -1 when it always does. */
  timestampRemain: or(maybe.int('timestamp_remain'), -1),
})
export type VoucherCampaignSnackBar = Of<typeof VoucherCampaignSnackBar>

const VoucherCampaignLabel = record({ imageUrl: text('image_url'), type: text(), value: text() })

export const VoucherCampaignEntity = record({
  button: nested(record({ label: text(), value: text() })),
  title: text(),
  subTitle: text('sub_title'),
  caption: text(),
  isSaved: bool('is_saved'),
  isUsed: bool('is_used'),
  schemeId: int('scheme_id'),
  remainingQuantity: int('remaining_quantity'),
  detail: nested(
    record({
      title: text(),
      subTitle: text('sub_title'),
      voucherTitle: text('voucher_title'),
      voucherSubTitle: text('voucher_sub_title'),
      voucherLabels: rows(VoucherCampaignLabel, 'voucher_label'),
    }),
  ),
  snackBar: nested(VoucherCampaignSnackBar, 'snackbar'),
})
export type VoucherCampaignEntity = Of<typeof VoucherCampaignEntity>

/** Vouchers for new buyers, and when they can be saved. */
export const VoucherCampaignSection = record({
  title: text(),
  icon: text(),
  description: text(),
  /** Seconds until the campaign ends. */
  timestampRemain: int('timestamp_remain'),
  messageRemain: text('message_remain'),
  endingMessage: text('ending_message'),
  isCountdownSaveVoucher: bool('is_countdown_save_voucher'),
  vouchers: rows(VoucherCampaignEntity),
  snackBar: nested(VoucherCampaignSnackBar, 'snackbar'),
})
export type VoucherCampaignSection = Of<typeof VoucherCampaignSection>
