import { buyerPreferences } from '@/common/session/buyer'
import { int, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/*
 * The order whose payment another application is taking. The phone may end the module meanwhile: the answer then comes
 * to the next one, which knows nothing but what is kept here.
 */

const AwaitedOrder = record({
  orderId: text(),
  categoryId: text(),
  /** Milliseconds since 1970. */
  since: int(),
})
export type AwaitedOrder = Of<typeof AwaitedOrder>

/** Keeps the order in mind until its payment has ended. */
export async function whileAwaited<T>(
  { orderId, categoryId }: Omit<AwaitedOrder, 'since'>,
  payment: Promise<T>,
): Promise<T> {
  buyerPreferences.set(key, AwaitedOrder.write({ orderId, categoryId, since: Date.now() }))
  try {
    return await payment
  } finally {
    forgetOrder()
  }
}

/** What the module was waiting for when it was ended, within the last hour. */
export function orderLeftOpen(): AwaitedOrder | undefined {
  const order = AwaitedOrder.read(buyerPreferences.json(key))
  return order.orderId !== '' && Date.now() - order.since < 3_600_000 ? order : undefined
}

export const forgetOrder = (): void => buyerPreferences.remove(key)

const key = 'utilities/awaited_order'
