import { maybe, strict } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { walletClient } from '../client/wallet-client'
import type { MoneyStatus } from './money-end'

interface TransactionToFind {
  transType: 'transfer' | 'checkout'
  transId: string
  /** By which it is found where the history doesn't know its number. */
  orderId?: string
}

/** How a transaction stands by the wallet's history; nothing when that doesn't tell. */
export const fetchTransactionStatus = async ({ transType, transId, orderId }: TransactionToFind) =>
  (transId ? await findByNumber(transType, transId) : undefined) ??
  (orderId ? await findByOrder(orderId) : undefined)

async function findByNumber(transType: string, transId: string): Promise<MoneyStatus | undefined> {
  const answer = await walletClient('transactions').get('/transactions/show', {
    query: { transType, transId },
    as: Transaction,
  })
  return answer.ok ? statusOf(answer.value) : undefined
}

async function findByOrder(id: string): Promise<MoneyStatus | undefined> {
  const answer = await walletClient('transactions').get('/transactions', {
    // The phone's clock may be wrong.
    query: { page: 1, perPage: 20, flowType: '', fromDate: Date.now() - day, toDate: Date.now() + day },
    as: record({ records: strict.rows(Transaction) }),
  })
  const found = answer.ok && answer.value.records?.find(({ orderId }) => orderId === id)
  return found ? statusOf(found) : undefined
}

const day = 86_400_000

const Transaction = record({
  orderId: maybe.text(),
  /** All that it went through; the last one holds. */
  steps: strict.list(record({ type: maybe.text('statusType') }), 'clearStatusList'),
})

const statusOf = ({ steps }: ReturnType<typeof Transaction.read>) => statusOfStep(steps?.at(-1)?.type)

/** What the services' word for a step means: nothing where that says neither that it goes on nor how it ended. */
export const statusOfStep = (type: string | undefined): MoneyStatus | undefined => statuses.get(type)

const statuses = new Map<string | undefined, MoneyStatus>([
  ['finish', 'success'],
  ['fail', 'failure'],
  ['refund', 'failure'],
  ['pending', 'unknown'],
  ['holding', 'unknown'],
  ['frozen', 'unknown'],
])
