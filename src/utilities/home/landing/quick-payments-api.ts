import { goodsClient } from '@/common/services/goods-client'
import { maybe, or, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** Something that the buyer has paid before and may pay again, as the server words it. */
export const QuickPayment = record({
  title: maybe.text(),
  category: maybe.text(),
  /** In đồng, and what is left of it after a discount. */
  total: maybe.real(),
  discount: maybe.real(),
  promotion: maybe.text(),
  phoneNumber: maybe.text(),
  supplierIcon: maybe.text(),
  deepLink: maybe.text(),
  customerId: maybe.text(),
  customerName: maybe.text(),
  btnLabel: maybe.text(),
})
export type QuickPayment = Of<typeof QuickPayment>

const phoneCategories = ['topup', 'scratch-card']
const billCategories = ['electric-bill', 'water-bill', 'internet-bill']

export const isForPhone = ({ category = '' }: QuickPayment): boolean => phoneCategories.includes(category)

/** Whether it can be paid again from the home. */
export const isOffered = (payment: QuickPayment): boolean =>
  isForPhone(payment) || billCategories.includes(payment.category ?? '')

export const fetchQuickPayments = () =>
  goodsClient.get('product/v2/quick-payment', { as: or(strict.rows(QuickPayment), []) })

/** What is to be paid, and the full price where that is less. */
export function priceOf({ total, discount }: QuickPayment): { price: number; before?: number } {
  if (!discount) return { price: total ?? 0 }
  return total && total !== discount ? { price: discount, before: total } : { price: discount }
}
