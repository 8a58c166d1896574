import { buyerChanged } from '@/common/session/buyer'
import type { GroceryRefusal } from '@/grocery/base/core/grocery-client'
import { findNew, isRefusal } from '@/grocery/base/core/lost-answer'
import type { RequestTransactionInfo } from '@/grocery/base/orders/wallet-payment-info'
import type { HttpFailure } from '@/platform/http/client'
import { fail, ok, type Result } from '@/platform/result/result'
import { getListTopupHistory } from './history/history-api'
import { createTirselTransaction, TransactionInfoEntity } from './online-api'

/** Nobody knows whether there is a transaction now. Some sources of money are charged without a further step. */
interface UnknownTopup {
  kind: 'unknown'
}

/** The top-ups of the time when the buyer was asked to confirm; while one is missed, of the time before that. */
let known: Promise<readonly string[] | undefined> | undefined

/** What was to be topped up when no answer came: it may still appear. */
let missed: string | undefined

buyerChanged.listen(() => {
  known = undefined
  missed = undefined
})

/** Notes which top-ups there are. */
export function rememberTopups(): void {
  if (!missed) known = topupCodes()
}

/**
 * Begins a top-up. It is sent once: when no answer comes, the history is asked for one that has appeared since, and so it
 * is before the buyer's next try.
 */
export async function createTopup(
  request: RequestTransactionInfo,
): Promise<Result<TransactionInfoEntity, HttpFailure | GroceryRefusal | UnknownTopup>> {
  const wanted = `${request.topUpAmount} for ${request.buyerZorvoId}`
  if (missed === wanted) {
    const earlier = await findMissed()
    if (earlier !== '') return earlier ? follow(earlier) : fail({ kind: 'unknown' })
    missed = undefined
  }
  const answer = await createTirselTransaction(request)
  if (answer.ok) remember(answer.value.orderCode)
  // Cancelled: the buyer has signed out, and another's history tells nothing.
  if (answer.ok || isRefusal(answer.failure) || answer.failure.kind === 'cancelled') return answer
  missed = wanted
  const orderCode = await findMissed()
  return orderCode ? follow(orderCode) : fail({ kind: 'unknown' })
}

/** What the e-wallet would need for it is lost. */
function follow(orderCode: string) {
  missed = undefined
  remember(orderCode)
  return ok(TransactionInfoEntity.make({ orderCode }))
}

function remember(orderCode: string): void {
  known = known?.then((codes) => codes && [...codes, orderCode])
}

async function findMissed(): Promise<string | undefined> {
  const before = await known
  // Nothing tells a new one from the others. The buyer has been sent to look for it.
  return before ? findNew(before, topupCodes) : ''
}

async function topupCodes(): Promise<readonly string[] | undefined> {
  const newest = await getListTopupHistory(1, {})
  return newest.ok ? newest.value.transactions.map(({ orderCode }) => orderCode) : undefined
}
