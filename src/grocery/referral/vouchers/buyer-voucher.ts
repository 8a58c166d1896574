import { nested } from '@/grocery/base/goods/product-fields'
import { list, maybe, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

const ReferralBuyerVoucherLabel = record({
  /** "icon" for one that is a picture. */
  type: text(),
  value: text(),
  imageUrl: text('image_url'),
})
type ReferralBuyerVoucherLabel = Of<typeof ReferralBuyerVoucherLabel>

/** A voucher that a friend's code has brought. */
export const ReferralBuyerVoucher = record({
  voucherCode: text('voucher_code'),
  voucherType: text('voucher_type'),
  voucherName: text('voucher_name'),
  /** "#d5600c" */
  voucherNameColor: text('voucher_name_color'),
  voucherLabels: list(nested(ReferralBuyerVoucherLabel), 'voucher_labels'),
  labelEndDate: text('label_end_date'),
  /** May hold simple HTML. */
  valueEndDate: text('value_end_date'),
  labelButton: text('label_button'),
  /** Seconds since 1970. */
  startsAt: maybe.int('start_date_timestamp'),
  endsAt: maybe.int('end_date_timestamp'),
})
export type ReferralBuyerVoucher = Of<typeof ReferralBuyerVoucher>

/** Without what has nothing to show. */
export const getVoucherLabels = ({ voucherLabels }: ReferralBuyerVoucher): ReferralBuyerVoucherLabel[] =>
  voucherLabels.filter(({ type, value, imageUrl }) => value !== '' && (type !== 'icon' || imageUrl !== ''))
