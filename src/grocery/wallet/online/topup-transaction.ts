import type { GroceryRefusal } from '@/grocery/base/core/grocery-client'
import { findNew, isRefusal } from '@/grocery/base/core/lost-answer'
import type { RequestTransactionInfo } from '@/grocery/base/orders/wallet-payment-info'
import type { HttpFailure } from '@/platform/http/client'
import { fail, ok, type Result } from '@/platform/result/result'
import { getListTopupHistory } from './history/history-api'
import { createTirselTransaction, TransactionInfoEntity } from './online-api'

/** Nobody knows whether there is a transaction now. Some sources of money are charged without a further step. */
interface UnknownTransaction {
  kind: 'unknown'
}

/**
 * The transaction of one top-up. It is sent once: when no answer comes, the history is asked for one that has appeared
 * since, now and before the buyer sends another.
 */
export class TopupTransaction {
  /** What the history held when the buyer was asked to confirm. */
  readonly #before = topupCodes()
  #isUnknown = false

  async create(
    request: RequestTransactionInfo,
  ): Promise<Result<TransactionInfoEntity, HttpFailure | GroceryRefusal | UnknownTransaction>> {
    if (this.#isUnknown) {
      const earlier = await this.#find()
      if (earlier !== '') return earlier ? found(earlier) : fail({ kind: 'unknown' })
    }
    const answer = await createTirselTransaction(request)
    // Cancelled: the buyer has signed out, and another's history tells nothing.
    this.#isUnknown = !answer.ok && !isRefusal(answer.failure) && answer.failure.kind !== 'cancelled'
    if (!this.#isUnknown) return answer
    const orderCode = await this.#find()
    return orderCode ? found(orderCode) : fail({ kind: 'unknown' })
  }

  async #find(): Promise<string | undefined> {
    const before = await this.#before
    // Nothing tells a new one from the others. The buyer has been sent to look for it.
    return before ? findNew(before, topupCodes) : ''
  }
}

/** What the e-wallet would need for it is lost: it can only be followed. */
const found = (orderCode: string) => ok(TransactionInfoEntity.make({ orderCode }))

async function topupCodes(): Promise<readonly string[] | undefined> {
  const newest = await getListTopupHistory(1, {})
  return newest.ok ? newest.value.transactions.map(({ orderCode }) => orderCode) : undefined
}
