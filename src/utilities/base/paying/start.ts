import { userBloc } from '@/common/session/user-bloc'
import { unclaimedAnswers } from '@/platform/host/host'
import { thisVisit } from '@/platform/host/native-methods'
import { openOrders } from './open-orders'

/** The phone may have ended the module while an order was being made or paid: the buyer hears of it now. */
export default async function startPaying(): Promise<void> {
  const isSameVisit = thisVisit()
  // What is kept belongs to a buyer.
  await userBloc.init()
  if (openOrders.open().length === 0) return
  const { showLateEnd, tellLostOrder } = await import('./late-payment')
  unclaimedAnswers.listen(showLateEnd)
  await tellLostOrder(isSameVisit)
}
