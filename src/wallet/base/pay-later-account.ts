/*
 * Fetches the credit account of whoever the wallet session names, and turns the service's
 * capitalised field names into the record's own. The result separates three cases: an account, no
 * account, and a request that failed.
 */
import { required } from '@/platform/json/field-kinds'
import { maybe, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { ok, type Result } from '@/platform/result/result'
import { codeOf, type WalletFailure } from './client/open-answer'
import { walletClient } from './client/wallet-client'
import { walletSession } from './session/wallet-session'

/** The buyer's credit for the grocery, which their employer backs. */
const PayLaterAccount = record({
  fullName: maybe.text('FullName'),
  /** 0 locked, 1 in use, 2 closed. */
  status: strict.int('Status'),
  companyName: maybe.text('CompanyName'),
  companyId: required(strict.int('CompanyID')),
  limit: strict.real('CreditBalance'),
  usedThisMonth: strict.real('DebitBalance'),
  available: strict.real('AvailableBalance'),
})
export type PayLaterAccount = Of<typeof PayLaterAccount>

/** Nothing when they have none. */
export async function fetchPayLaterAccount(): Promise<Result<PayLaterAccount | undefined, WalletFailure>> {
  const answer = await walletClient('services').post(
    '/api/mobile/grelby-credit/get-account',
    { AccountID: walletSession.state.accountId },
    { as: PayLaterAccount },
  )
  // Code 531 becomes a success that holds undefined, so a caller can tell a buyer without an
  // account from a failed request. Any other failure, and every account, passes through as it
  // came.
  return !answer.ok && codeOf(answer.failure) === '531' ? ok(undefined) : answer
}
