import { getCouponType } from '@/common/tracking/digital-goods/payment-names'
import { maybe, or, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

const Label = record({
  id: strict.text('_id'),
  /** "text", or "icon" whose name is the value. */
  type: strict.text(),
  value: strict.text(),
  image: strict.text(),
})

/** A cashback, voucher or free-shipping code that the buyer may use for a payment. */
export const RedeemCode = record(
  {
    id: strict.text('_id'),
    title: strict.text(),
    description: strict.text(),
    link: strict.text(),
    couponCode: strict.text('code'),
    category: or(strict.list(strict.text()), []),
    group: or(strict.list(strict.text()), []),
    /** In seconds since 1970, like the due date. */
    startDate: strict.int('start_date'),
    dueDate: strict.int('due_date'),
    /** "percent", or anything else for a fixed amount. */
    cashbackType: strict.text('cashback_type'),
    amount: strict.real(),
    percent: strict.real(),
    cashbackAccessLevel: strict.int('cashback_access_level'),
    conditionZendeskId: strict.text('condition_zendesk_id'),
    conditionZendeskHost: strict.text('condition_zendesk_host'),
    /** "cashback", "voucher" or "freeship". */
    type: strict.text(),
    minOrderAmount: strict.int('min_order_amount'),
    maxVoucherDiscountAmount: strict.int('max_voucher_discount_amount'),
    shortDescription: strict.text('short_description'),
    labels: strict.rows(Label),
    categoryName: or(strict.list(strict.text(), 'category_name'), []),
  },
  { omitAbsent: ['labels'] },
)
export type RedeemCode = Of<typeof RedeemCode>

/** A code that counts for a payment: what it is worth is its `amount`. */
export interface AppliedCode extends RedeemCode {
  /** Whether the buyer chose it while confirming; otherwise it was held before. */
  isFromConfirmCheckout: boolean
  voucherType: string | undefined
}

/** A discount changes the amount to pay, so the fees are to be asked for anew. Other codes pay back later. */
export const isDiscountVoucher = (code?: { voucherType?: string | undefined }): boolean =>
  code?.voucherType === 'discount_voucher'

/** Names of the services that take the code: "Vé xe, Vé tàu". */
export const getCategoryName = ({ categoryName }: RedeemCode): string => categoryName.join(', ')

/** The codes that the buyer may redeem. */
export const RedeemList = record(
  {
    result: strict.rows(RedeemCode),
    metaData: strict.one(record({ description: strict.text() }), 'meta_data'),
  },
  { omitAbsent: true },
)
export type RedeemList = Of<typeof RedeemList>

/** What a code is worth for a payment. */
export const RedeemResult = record({
  message: maybe.text(),
  cbAmount: maybe.int(),
  isValid: maybe.bool(),
  errorCode: maybe.int('error_code'),
  termsLink: maybe.text(),
  voucherValue: maybe.int(),
  voucherType: maybe.text(),
})
export type RedeemResult = Of<typeof RedeemResult>

interface Redeemed {
  couponCode?: string | undefined
  couponValue?: string | number | undefined
}

/** What events tell of the code that goes with a purchase. */
export function getCashbackData({ couponCode, couponValue }: Redeemed = {}) {
  const hasCode = couponCode !== undefined
  return {
    is_coupon: hasCode ? 'Yes' : 'No',
    coupon_code: couponCode ?? 'none',
    coupon_type: getCouponType(couponCode),
    coupon_value: hasCode ? (couponValue ?? 0) : 0,
  }
}
