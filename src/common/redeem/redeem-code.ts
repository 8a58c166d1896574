import { getCouponType } from '@/common/tracking/digital-goods/payment-names'
import { list, maybe, strict, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

const Label = record({
  id: maybe.text('_id'),
  /** "text", or "icon" whose name is the value. */
  type: maybe.text(),
  value: maybe.text(),
  image: maybe.text(),
})

/** A cashback, voucher or free-shipping code that the buyer may use for a payment. */
export const RedeemCode = record(
  {
    id: maybe.text('_id'),
    title: maybe.text(),
    description: maybe.text(),
    link: maybe.text(),
    couponCode: strict.text('code'),
    category: list(text()),
    group: list(text()),
    /** In seconds since 1970, like the due date. */
    startDate: maybe.int('start_date'),
    dueDate: maybe.int('due_date'),
    /** "percent", or anything else for a fixed amount. */
    cashbackType: maybe.text('cashback_type'),
    amount: maybe.real(),
    percent: maybe.real(),
    cashbackAccessLevel: maybe.int('cashback_access_level'),
    conditionZendeskId: maybe.text('condition_zendesk_id'),
    conditionZendeskHost: maybe.text('condition_zendesk_host'),
    /** "cashback", "voucher" or "freeship". */
    type: maybe.text(),
    minOrderAmount: maybe.int('min_order_amount'),
    maxVoucherDiscountAmount: maybe.int('max_voucher_discount_amount'),
    shortDescription: maybe.text('short_description'),
    labels: strict.rows(Label),
    categoryName: list(text(), 'category_name'),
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
