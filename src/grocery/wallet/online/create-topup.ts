import type { GroceryRefusal } from '@/grocery/base/core/grocery-client'
import { LostAndFound, type Unknown } from '@/grocery/base/core/lost-and-found'
import { isRefusal } from '@/grocery/base/core/lost-answer'
import type { RequestTransactionInfo } from '@/grocery/base/orders/wallet-payment-info'
import type { HttpFailure } from '@/platform/http/client'
import { fail, ok, type Result } from '@/platform/result/result'
import { getListTopupHistory } from './history/history-api'
import { createTirselTransaction, TransactionInfo } from './online-api'

/** The buyer's newest top-ups. */
export const lostTopups = new LostAndFound(async () => {
  const newest = await getListTopupHistory(1, {})
  return newest.ok ? newest.value.transactions.map(({ orderCode }) => orderCode) : undefined
})

/**
 * Begins a top-up. It is sent once: when no answer comes, the history is asked for one that has appeared since, and so it
 * is before the buyer's next try. Some sources of money are charged without a further step.
 */
export async function createTopup(
  request: RequestTransactionInfo,
): Promise<Result<TransactionInfo, HttpFailure | GroceryRefusal | Unknown>> {
  const wanted = [`${request.topUpAmount} for ${request.buyerZorvoId}`]
  const missed = await lostTopups.findMissed(wanted)
  if (!missed.ok) return missed
  if (missed.value) return follow(missed.value, wanted)
  const answer = await createTirselTransaction(request)
  if (answer.ok) lostTopups.add(answer.value.orderCode, wanted)
  // Cancelled: the buyer has signed out, and another's history tells nothing.
  if (answer.ok || isRefusal(answer.failure) || answer.failure.kind === 'cancelled') return answer
  const orderCode = await lostTopups.findLost(wanted)
  return orderCode ? follow(orderCode, wanted) : fail({ kind: 'unknown' })
}

/** What the e-wallet would need for it is lost. */
function follow(orderCode: string, wanted: readonly string[]) {
  lostTopups.add(orderCode, wanted)
  return ok(TransactionInfo.make({ orderCode }))
}
