import { ProductGroup } from '@/common/payment/order'
import { dateOrNothing } from '@/platform/json/field-kinds'
import { bool, maybe, object } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** What the buyer got back for an order that failed. */
export const RefundInfo = record({
  refundMessage: maybe.text(),
  errorMessage: maybe.text(),
  amount: maybe.real(),
  howTo: maybe.text(),
})
export type RefundInfo = Of<typeof RefundInfo>

/** An order of the history. Amounts are the server's own texts. */
export const OrderHistoryDetail = record({
  id: maybe.text('_id'),
  /** The service's own booking or ticket. */
  serviceId: maybe.text(),
  productName: maybe.text(),
  categoryName: maybe.text(),
  category: maybe.text(),
  provider: maybe.text(),
  paymentId: maybe.text(),
  paymentMethod: maybe.text(),
  status: maybe.text(),
  /** "ORDERSUCCESS", "PAYMENTREFUND", … */
  orderStatus: maybe.text(),
  createdAt: dateOrNothing(),
  amount: maybe.text(),
  icon: maybe.text(),
  title: maybe.text(),
  subTitle: maybe.text(),
  color: maybe.text(),
  background: maybe.text(),
  promoAmount: maybe.text(),
  serviceFee: maybe.text(),
  cashbackCode: maybe.text(),
  cashbackAmount: maybe.text(),
  cashbackCommitTime: maybe.text(),
  cashbackStatus: maybe.text(),
  providerImage: maybe.text(),
  productDescription: maybe.text(),
  productGroup: maybe.one(ProductGroup),
  /** Differs from service to service. */
  metadata: maybe.one(object()),
  refundInfo: maybe.one(RefundInfo),
  voucherValue: maybe.text(),
  pricePerItem: maybe.text(),
  url: maybe.text(),
  isFlashsale: bool(),
  canRequestInvoice: bool(),
})
export type OrderHistoryDetail = Of<typeof OrderHistoryDetail>
