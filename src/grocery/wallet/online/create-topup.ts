import { LostAndFound } from '@/grocery/base/core/lost-and-found'
import { awaitedPayments } from '@/grocery/base/orders/awaited-payments'
import type { RequestTransactionInfo } from '@/grocery/base/orders/wallet-payment-info'
import { text } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { fail } from '@/platform/result/result'
import { getListTopupHistory } from './history/history-api'
import { createTirselTransaction } from './online-api'

/** The buyer's newest top-ups. */
export const lostTopups = new LostAndFound('grocery/topups', async () => {
  const newest = await getListTopupHistory(1, {})
  return newest.ok ? newest.value.transactions.map(({ orderCode }) => orderCode) : undefined
})

export const awaitedTopups = awaitedPayments(
  'grocery/awaited_topups',
  record({ orderCode: text(), paymentId: text() }),
)

/**
 * Begins a top-up. It is sent once: when no answer comes, the history is asked for one that has appeared since, and so it
 * is before the buyer's next try. Some sources of money are charged without a further step.
 */
export const createTopup = (request: RequestTransactionInfo) =>
  lostTopups.send(
    `${request.topUpAmount} for ${request.buyerZorvoId}`,
    async () => {
      const answer = await createTirselTransaction(request)
      // Neither a transaction nor a word against it.
      const isNothing = answer.ok && answer.value.orderCode === '' && answer.value.transactionId === ''
      return isNothing ? fail({ kind: 'empty' }) : answer
    },
    ({ orderCode }) => orderCode,
  )
