import { bool, int, list, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { nested } from '../goods/product-fields'

/** A row of the price summary; label and value are HTML. */
export const TotalDetail = record({
  label: text(),
  value: text(),
  isVoucher: bool('is_voucher'),
  isGlimro: bool('is_glimro'),
  isCashbackGrelbyWallet: bool('is_cashback_grelby_wallet'),
})
export type TotalDetail = Of<typeof TotalDetail>

/** What the order costs, in đồng. */
export const TotalInfo = record({
  subTotal: int('sub_total'),
  grandTotal: int('grand_total'),
  labelGrandTotal: text('label_grand_total'),
  /** What the wallet doesn't cover. */
  extraGrandTotal: int('extra_grand_total'),
  totalDetail: list(nested(TotalDetail), 'total_detail'),
})
export type TotalInfo = Of<typeof TotalInfo>
