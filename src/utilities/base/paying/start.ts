import { userBloc } from '@/common/session/user-bloc'
import { unclaimedAnswers } from '@/platform/host/host'
import { openOrders } from './open-orders'

/** The buyer may have paid in another application while the phone ended the module: the order's result is shown then. */
export default async function startPaying(): Promise<void> {
  // What is kept belongs to a buyer.
  await userBloc.init()
  if (openOrders.open(({ payment }) => payment !== '').length === 0) return
  unclaimedAnswers.listen(async (answer) => (await import('./late-payment')).showLateEnd(answer))
}
