import { awaitedPayment } from '@/common/payment/awaited-payment'
import { CheckoutInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { one, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { isEqual } from '@/platform/state/is-equal'

const AwaitedOrder = record({ orderNumber: text('order_number'), launch: one(CheckoutInfo) })

const awaited = awaitedPayment('checkout/awaited_order', AwaitedOrder)

const present = (orderNumber: string): Of<typeof AwaitedOrder> => ({
  orderNumber,
  launch: session.checkout.state ?? CheckoutInfo.make(),
})

/**
 * Keeps in mind the order that has to be paid next. Without a number: that there may be one for what the app has opened
 * the checkout with, and that the buyer doesn't know it yet.
 */
export const rememberOrder = (orderNumber = ''): void => awaited.remember(present(orderNumber))

/** Keeps in mind which order another application is taking the payment of. */
export const whileAwaited = <T>(orderNumber: string, payment: Promise<T>): Promise<T> =>
  awaited.during(present(orderNumber), payment)

/**
 * What was kept in mind when the phone ended the module: a number, or an empty text. The app opens the new one as it did
 * the last: another checkout is one that the buyer wants.
 */
export function orderLeftOpen(): string | undefined {
  const left = awaited.leftOpen()
  return left && isEqual(left.launch, session.checkout.state) ? left.orderNumber : undefined
}

export const forgetOrder = awaited.forget
