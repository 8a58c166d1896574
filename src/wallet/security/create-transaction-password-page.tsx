/*
 * Creates the digits that confirm payments, for the session's user or for the owner given in the
 * arguments. One owner object goes into both calls, first without and then with the code, and the
 * page closes with the new digits.
 */
import { useClose } from '@/platform/navigation/use-route'
import { useNetworkNotice } from '../base/kit/use-network-notice'
import { refreshAccount } from '../base/session/session-api'
import { walletEvents } from '../base/session/wallet-events'
import { walletSession } from '../base/session/wallet-session'
import { PasswordPage } from './password-page'
import { createTransactionPassword, type PasswordOwner } from './security-api'

/** The six digits that confirm payments, for who has none yet. */
export default function CreateTransactionPasswordPage({
  accountId = walletSession.state.accountId ?? 0,
  phone = walletSession.state.phone ?? '',
  isMerchant = false,
}: Partial<PasswordOwner>) {
  const close = useClose<string>()
  useNetworkNotice()
  const owner = { accountId, phone, isMerchant }
  return (
    <PasswordPage
      title="Mật khẩu giao dịch"
      kind="transaction"
      phone={phone}
      request={({ next }) => createTransactionPassword(owner, next)}
      confirm={({ next }, code) => createTransactionPassword(owner, next, code)}
      isSet={async () => {
        // Who pays an order may be another user than the session's.
        const answer = isMerchant ? undefined : await refreshAccount()
        // Undefined means that nobody can tell: always so with `isMerchant`, and otherwise when
        // the account couldn't be fetched.
        return answer?.ok ? answer.value.moreInfo?.isActivePwd2 : undefined
      }}
      onEnd={(_, { next }) => {
        // Only a change to the session's own user is announced, and that before the opener goes
        // on.
        if (!isMerchant) walletEvents.kycChanged.send()
        close(next)
      }}
      calls={[75, 76]}
    />
  )
}
