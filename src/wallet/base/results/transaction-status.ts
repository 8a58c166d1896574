import { strict } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { walletClient } from '../client/wallet-client'
import type { MoneyStatus } from './use-settled'

/** How a transaction stands by the wallet's history: for one whose end nobody told. */
export async function fetchTransactionStatus(
  id: string,
  transType: 'transfer' | 'checkout',
): Promise<MoneyStatus> {
  if (!id) return 'unknown'
  const answer = await walletClient('transactions').get('/transactions/show', {
    query: { transType, transId: id },
    as: record({ steps: strict.list(record({ statusType: strict.text() }), 'clearStatusList') }),
  })
  const last = answer.ok ? answer.value.steps?.at(-1)?.statusType : undefined
  return ends.get(last) ?? 'unknown'
}

const ends = new Map<string | undefined, MoneyStatus>([
  ['finish', 'success'],
  ['fail', 'failure'],
  ['refund', 'failure'],
])
