import { userBloc } from '@/common/session/user-bloc'
import { openOrders } from './open-orders'

/** The buyer may have paid in another application while the phone ended the module: the order's result is shown then. */
export default async function startPaying(): Promise<void> {
  // What is kept belongs to a buyer.
  await userBloc.init()
  const [order] = openOrders.open(({ orderId }) => orderId !== '')
  if (order) (await import('./late-payment')).awaitLateEnd(order)
}
