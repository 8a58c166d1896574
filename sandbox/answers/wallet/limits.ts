/*
 * Answers how much may be moved, with the same amounts for each type of transaction.
 */
import { http } from 'msw'
import { walletAnswer } from './core'

const limits = {
  min_limit: 10_000,
  trans_limit: 10_000_000,
  total_limit: 20_000_000,
  wallet_max_amount: 100_000_000,
  wallet_min_amount: 0,
  total_amount_used: 500_000,
}

/** What may be moved by one type of transactions. */
export const limitRow = (trantype_id: number) => ({ trantype_id, ...limits })

export default [
  http.get('*/account/kyc', ({ request }) => {
    // Left out, the parameter becomes 0 and five types are listed; with 3, only the row for 3
    // comes back.
    const type = Number(new URL(request.url).searchParams.get('transaction_type'))
    const rows = (type ? [type] : [1, 2, 3, 6, 7]).map(limitRow)
    return walletAnswer({ record: { kyc_level: 2, kyc_results: rows } })
  }),
]
