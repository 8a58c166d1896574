import { useClose } from '@/platform/navigation/use-route'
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
  const owner = { accountId, phone, isMerchant }
  return (
    <PasswordPage
      title="Mật khẩu giao dịch"
      kind="transaction"
      phone={phone}
      request={({ next }) => createTransactionPassword(owner, next)}
      confirm={({ next }, code) => createTransactionPassword(owner, next, code)}
      onEnd={(_, { next }) => {
        if (!isMerchant) walletEvents.kycChanged.send()
        close(next)
      }}
      calls={[75, 76]}
    />
  )
}
