/*
 * Changes the login password by handing PasswordPage the calls for its steps, and closes with the
 * new password. A forced change neither asks for the old password nor shows the toast at the end.
 * Recovery after forgetting comes to the same `end`.
 */
import { showToast } from '@/common/ui/toast/show-toast'
import { useClose } from '@/platform/navigation/use-route'
import { setForgottenPassword } from '../base/confirm/login-password'
import { walletSession } from '../base/session/wallet-session'
import { PasswordPage } from './password-page'
import { changePassword, holdsPin, requestPasswordChange } from './security-api'

interface ChangeLoginPasswordPageProps {
  phone?: string
  isForced?: boolean
}

/** Sets another password to sign in with. Who has forgotten the old one sets it by a code, to the same end. */
export default function ChangeLoginPasswordPage({
  phone = walletSession.state.phone ?? '',
  isForced = false,
}: ChangeLoginPasswordPageProps) {
  const close = useClose<string>()
  // In a forced change the old password was never typed, so both calls get undefined for it.
  const oldOf = (old: string) => (isForced ? undefined : old)
  const end = (password: string) => {
    if (!isForced) showToast('Đổi mật khẩu thành công')
    close(password)
  }
  const recover = async () => {
    // Without a password from the recovery, this page stays open.
    const password = await setForgottenPassword(phone)
    if (password) end(password)
  }
  return (
    <PasswordPage
      title="Đổi mật khẩu đăng nhập"
      kind="login"
      asksOld={!isForced}
      phone={phone}
      request={({ old, next }) => requestPasswordChange(next, oldOf(old))}
      confirm={({ old, next }, code) => changePassword(next, code, oldOf(old))}
      isSet={(next) => holdsPin(phone, next)}
      onEnd={(_, { next }) => end(next)}
      mustRecover={(isWanted) => isWanted}
      onForgotten={() => void recover()}
      calls={[isForced ? 68 : 67, 69]}
    />
  )
}
