import { strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { mapResult } from '@/platform/result/result'
import { walletClient } from '../client/wallet-client'

/** What may be moved by transactions of one type. Amounts are in đồng, totals count for a day. */
export const LimitRow = record({
  /** A number of `transactionTypes`. */
  type: strict.real('trantype_id'),
  minLimit: strict.real('min_limit'),
  /** The most for one transaction. */
  transLimit: strict.real('trans_limit'),
  totalLimit: strict.real('total_limit'),
  /** What the wallet may hold at most, and must hold at least. */
  walletMaxAmount: strict.real('wallet_max_amount'),
  walletMinAmount: strict.real('wallet_min_amount'),
  totalAmountUsed: strict.real('total_amount_used'),
})
export type LimitRow = Of<typeof LimitRow>

const AccountLimits = record({
  kycLevel: strict.int('kyc_level'),
  rows: strict.list(LimitRow, 'kyc_results'),
})

export const transactionTypes = { all: 0, payment: 1, topup: 2, transfer: 3, withdraw: 6, receiving: 7 }

/** The user's limits for one type of transactions, or for all. */
export async function fetchLimits(type: keyof typeof transactionTypes) {
  const id = transactionTypes[type]
  const answer = await walletClient('mobile').get('/account/kyc', {
    query: { transaction_type: id },
    as: record({ record: strict.one(AccountLimits) }),
  })
  return mapResult(answer, ({ record: { kycLevel, rows = [] } = {} }) => ({
    kycLevel,
    rows: rows.filter((row) => id === 0 || Math.trunc(row.type ?? 0) === id),
  }))
}
