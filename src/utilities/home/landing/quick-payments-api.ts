import { goodsClient } from '@/common/services/goods-client'
import { or, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** Something that the buyer has paid before and may pay again, as the server words it. */
export const QuickPayment = record({
  title: strict.text(),
  category: strict.text(),
  /** In đồng, and what is left of it after a discount. */
  total: strict.real(),
  discount: strict.real(),
  promotion: strict.text(),
  phoneNumber: strict.text(),
  supplierIcon: strict.text(),
  deepLink: strict.text(),
  customerId: strict.text(),
  customerName: strict.text(),
  btnLabel: strict.text(),
})
export type QuickPayment = Of<typeof QuickPayment>

export const fetchQuickPayments = () =>
  goodsClient.get('product/v2/quick-payment', { as: or(strict.list(QuickPayment), []) })

/** What is to be paid, and the full price where that is less. */
export function priceOf({ total, discount }: QuickPayment): { price: number; before?: number } {
  if (!discount) return { price: total ?? 0 }
  return total && total !== discount ? { price: discount, before: total } : { price: discount }
}
