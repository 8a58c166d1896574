import { buyerPreferences } from '@/common/session/buyer'
import { bool, int, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/*
 * The order whose payment another application is taking. The phone may end the module meanwhile: the answer then comes
 * to the next one, which knows nothing but what is kept here.
 */

const AwaitedPayment = record({
  orderNumber: text('order_number'),
  paymentId: text('payment_id'),
  isRepayment: bool('is_repayment'),
  /** Milliseconds since 1970. */
  since: int(),
})
export type AwaitedPayment = Of<typeof AwaitedPayment>

/** Keeps the order in mind until its payment has ended. */
export async function whileAwaited<T>(order: Omit<AwaitedPayment, 'since'>, payment: Promise<T>): Promise<T> {
  buyerPreferences.set(key, AwaitedPayment.write({ ...order, since: Date.now() }))
  try {
    return await payment
  } finally {
    // Another payment may have begun since.
    if (AwaitedPayment.read(buyerPreferences.json(key)).paymentId === order.paymentId) forgetPayment()
  }
}

/** What the module was waiting for when it was ended, within the last hour. */
export function paymentLeftOpen(): AwaitedPayment | undefined {
  const payment = AwaitedPayment.read(buyerPreferences.json(key))
  return payment.orderNumber !== '' && Date.now() - payment.since < 3_600_000 ? payment : undefined
}

export const forgetPayment = (): void => buyerPreferences.remove(key)

const key = 'awaited_payment'
