import { bool, int, one, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { rows } from '../goods/product-fields'

/** A voucher that the buyer can choose for the order, or learns why not. */
export const Voucher = record({
  voucherCode: text('voucher_code'),
  /** Such as "cashback_og" or "zorvo_og". Codes are unique within a type. */
  voucherType: text('voucher_type'),
  voucherName: text('voucher_name'),
  voucherTextColor: text('voucher_name_color'),
  isSelected: bool('is_selected'),
  isUnableSelect: bool('is_unable_select'),
  labelBestVoucher: text('label_best_voucher'),
  labelButton: text('label_button'),
  labelEndDate: text('label_end_date'),
  /** HTML, like the message and the details. */
  valueEndDate: text('value_end_date'),
  voucherMessage: text('voucher_message'),
  /** "info", "warning" or "error". */
  typeMessage: text('type_message'),
  voucherErrorAction: rows(record({ action: text(), label: text() }), 'voucher_error_action'),
  voucherLabels: rows(
    record({ type: text(), value: text(), imageUrl: text('image_url'), width: int(), height: int() }),
    'voucher_labels',
  ),
  voucherUsedTimeLabel: text('voucher_used_time_label'),
  voucherUsedTimeDetail: text('voucher_used_time_detail'),
  voucherConditionLabel: text('voucher_condition_label'),
  voucherConditionDetail: text('voucher_condition_detail'),
  voucherAction: one(record({ text: text(), deeplink: text() }), 'action'),
})
export type Voucher = Of<typeof Voucher>
