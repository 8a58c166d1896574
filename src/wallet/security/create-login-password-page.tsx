/*
 * Gives a wallet its first login password by way of PasswordPage, and closes with true once it is
 * set.
 */
import { useClose } from '@/platform/navigation/use-route'
import { refreshProfile } from '../base/session/session-api'
import { updateSession } from '../base/session/wallet-session'
import { PasswordPage } from './password-page'
import { createLoginPassword, requestLoginPassword } from './security-api'

/** For a wallet that has no password to sign in with yet. */
export default function CreateLoginPasswordPage({ phone }: { phone: string }) {
  const close = useClose<boolean>()
  return (
    <PasswordPage
      title="Mật khẩu đăng nhập"
      kind="login"
      phone={phone}
      request={({ next }) => requestLoginPassword(next)}
      confirm={({ next }, code) => createLoginPassword(next, code)}
      isSet={async () => {
        // Asks for the profile anew. When that fails the result is undefined, meaning unknown, not
        // "no".
        const answer = await refreshProfile()
        return answer.ok ? answer.value.profile?.user?.usePincode : undefined
      }}
      onEnd={(walletToken) => {
        // Stored before closing, so that the opener goes on with the new token.
        updateSession({ walletToken })
        close(true)
      }}
      calls={[86, 87]}
    />
  )
}
