/*
 * Changes the digits that confirm payments. Both steps of PasswordPage use the same call with the
 * same old and new digits; only the second adds the code. The page closes without a value, so the
 * opener doesn't get the new digits.
 */
import { showToast } from '@/common/ui/toast/show-toast'
import { useClose } from '@/platform/navigation/use-route'
import { walletSession } from '../base/session/wallet-session'
import { PasswordPage } from './password-page'
import { changeTransactionPassword } from './security-api'

/** Sets other digits to confirm payments with. */
export default function ChangeTransactionPasswordPage() {
  const close = useClose()
  return (
    <PasswordPage
      title="Đổi mật khẩu giao dịch"
      kind="transaction"
      asksOld
      phone={walletSession.state.phone ?? ''}
      request={({ old, next }) => changeTransactionPassword(old, next)}
      confirm={({ old, next }, code) => changeTransactionPassword(old, next, code)}
      onEnd={() => {
        showToast('Đổi mật khẩu thành công')
        close()
      }}
      calls={[77, 78]}
    />
  )
}
