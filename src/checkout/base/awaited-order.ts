import { awaitedPayment } from '@/common/payment/awaited-payment'
import { CheckoutInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { one, text } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { isEqual } from '@/platform/state/is-equal'

const AwaitedOrder = record({ orderNumber: text('order_number'), launch: one(CheckoutInfo) })

const awaited = awaitedPayment('checkout/awaited_order', AwaitedOrder)

/** Keeps in mind which order another application is taking the payment of. */
export const whileAwaited = <T>(orderNumber: string, payment: Promise<T>): Promise<T> =>
  awaited.during({ orderNumber, launch: session.checkout.state ?? CheckoutInfo.make() }, payment)

/**
 * The order that was being paid when the phone ended the module. The app opens the new one as it did the last: another
 * checkout is one that the buyer wants.
 */
export function orderLeftOpen(): string | undefined {
  const { orderNumber, launch } = awaited.leftOpen() ?? AwaitedOrder.make()
  return orderNumber && isEqual(launch, session.checkout.state) ? orderNumber : undefined
}

export const forgetOrder = awaited.forget
