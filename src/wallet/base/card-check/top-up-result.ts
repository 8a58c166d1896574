import { askPatiently } from '@/common/payment/ask-patiently'
import { maybe } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { byUser, walletClient } from '../client/wallet-client'
import { endOf, type MoneyEnd, type MoneyStatus } from '../results/money-end'
import { walletSession } from '../session/wallet-session'

/** How a top-up stands: `unknown` while its bank waits for the buyer, nothing when the service doesn't tell. */
export async function fetchTopupResult(transactionId: string): Promise<MoneyStatus | undefined> {
  if (!transactionId) return undefined
  const answer = await walletClient('services', { token: 'wallet' }).post(
    '/api/mobile/v4/checkout/get-payment-transaction',
    { AccountId: walletSession.state.accountId, TransactionID: transactionId },
    { headers: byUser, as: record({ status: maybe.int('Status') }) },
  )
  const status = answer.ok ? answer.value.status : undefined
  if (status === undefined) return undefined
  return status === 1 ? 'success' : status === 0 ? 'unknown' : 'failure'
}

interface BankVisit {
  hasLeft: boolean
  /** The bank hadn't decided yet when the buyer came back from it. */
  isAtWork?: boolean
  message?: string | undefined
}

/**
 * What has become of a top-up that was to be paid at the bank, for `MoneyFlow.sending`. The bank's last word proves
 * nothing, and who has left may have paid before: the service knows.
 */
export async function endAtBank(
  transactionId: string,
  { hasLeft, isAtWork = false, message }: BankVisit,
): Promise<{ end?: MoneyEnd | undefined }> {
  const ask = async () => {
    const status = await fetchTopupResult(transactionId)
    // The result's page goes on asking.
    return isAtWork && status === 'failure' ? 'unknown' : status
  }
  const status = await askPatiently(ask, (status) => status === 'failure')
  if (hasLeft && status === 'failure') return {}
  return { end: hasLeft && !status ? undefined : endOf(status ?? 'unknown', transactionId, message) }
}
