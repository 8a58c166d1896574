import { awaitedPayment } from '@/common/payment/awaited-payment'
import { CheckoutInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { bool, one, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { isEqual } from '@/platform/state/is-equal'

const AwaitedOrder = record({
  orderNumber: text('order_number'),
  /** Another application is taking the payment. */
  isBeingPaid: bool('is_being_paid'),
  /** The buyer knows of it; the app may want the same goods once more. */
  isSeen: bool('is_seen'),
  launch: one(CheckoutInfo),
})

const awaited = awaitedPayment('checkout/awaited_order', AwaitedOrder)

const present = (orderNumber: string, isBeingPaid: boolean): Of<typeof AwaitedOrder> => ({
  orderNumber,
  isBeingPaid,
  isSeen: false,
  launch: session.checkout.state ?? CheckoutInfo.make(),
})

/**
 * Keeps in mind an order whose end the buyer hasn't seen. Without a number: that there may be one for what the app has
 * opened the checkout with.
 */
export const rememberOrder = (orderNumber = ''): void => awaited.remember(present(orderNumber, false))

/** Keeps in mind which order another application is taking the payment of. */
export const whileAwaited = <T>(orderNumber: string, payment: Promise<T>): Promise<T> =>
  awaited.during(present(orderNumber, true), payment)

/**
 * What was kept in mind when the phone ended the module. The app opens the new one as it did the last: another checkout is
 * one that the buyer wants.
 */
export function orderLeftOpen(): Of<typeof AwaitedOrder> | undefined {
  const left = awaited.leftOpen()
  return left && isEqual(left.launch, session.checkout.state) ? left : undefined
}

/** The same for one order, however the app has opened the module. */
export function paymentLeftOpen(orderNumber = ''): Of<typeof AwaitedOrder> | undefined {
  const left = awaited.leftOpen()
  return left && orderNumber && left.orderNumber === orderNumber ? left : undefined
}

/** The buyer knows of this order, or there is none. What is kept in mind of another one stays. */
export function forgetOrder(orderNumber = ''): void {
  if (awaited.leftOpen()?.orderNumber === orderNumber) awaited.forget()
}

/** The buyer has seen what became of it, and may come back to it or buy the same once more. */
export function sawOrder(orderNumber: string): void {
  const left = awaited.leftOpen()
  if (left?.orderNumber === orderNumber) awaited.remember({ ...left, isSeen: true })
}
