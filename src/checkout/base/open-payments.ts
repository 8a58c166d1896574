import { underWay } from '@/common/payment/under-way'
import { bool, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

const Payment = record({
  orderNumber: text('order_number'),
  /** What the e-wallet and ZaloPay name it by in their answers. */
  id: text(),
  /** On a web page: only the service hears how it ended. */
  isOnPage: bool('is_on_page'),
  /** The buyer has come back from it. The service may not have heard of the money yet. */
  isBack: bool('is_back'),
  /** Whoever was to take the money says that they haven't. */
  isUnpaid: bool('is_unpaid'),
})
type Payment = Of<typeof Payment>

const payments = underWay('checkout/payments', Payment)

/** Keeps in mind that an order is being paid, before the application or page opens that takes the money. */
export const beginPayment = (payment: Pick<Payment, 'orderNumber' | 'id' | 'isOnPage'>) =>
  payments.begin(Payment.make(payment))

/** The payments of an order that may have been made, the newest first. */
export const paymentsOf = (orderNumber: string) =>
  payments.open((payment) => payment.orderNumber === orderNumber && !payment.isUnpaid)

/** Nobody has told yet how the order's payment ended. */
export const isBeingPaid = (orderNumber: string): boolean =>
  paymentsOf(orderNumber).some(({ what }) => !what.isBack)
