import { bool, int, list, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { nested } from '../goods/product-fields'

/** A row of the price summary; label and value are HTML. */
export const TotalDetailEntity = record({
  label: text(),
  value: text(),
  isVoucher: bool('is_voucher'),
  isGlimro: bool('is_glimro'),
  isCashbackGrelbyWallet: bool('is_cashback_grelby_wallet'),
})
export type TotalDetailEntity = Of<typeof TotalDetailEntity>

/** What the order costs, in đồng. */
export const TotalInfoEntity = record({
  subTotal: int('sub_total'),
  grandTotal: int('grand_total'),
  labelGrandTotal: text('label_grand_total'),
  /** What the wallet doesn't cover. */
  extraGrandTotal: int('extra_grand_total'),
  totalDetail: list(nested(TotalDetailEntity), 'total_detail'),
})
export type TotalInfoEntity = Of<typeof TotalInfoEntity>
