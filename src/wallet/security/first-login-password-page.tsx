/*
 * Sends the password from the form in a single request, without a step for a code. It closes with
 * true when the password is set and with false when the session is over.
 */
import { useClose } from '@/platform/navigation/use-route'
import { PageFrame } from '../base/kit/page-frame'
import { useRequest } from '../base/kit/use-request'
import { PasswordForm } from './password-form'
import { setFirstPassword } from './security-api'

/** The phone number is proved by now, so no other code is asked for. */
export default function FirstLoginPasswordPage() {
  const close = useClose<boolean>()
  const { isLoading, send } = useRequest()
  const submit = async (password: string) => {
    const answer = await send(() => setFirstPassword(password), { onSessionOver: () => close(false) })
    // After another failure the form stays, and can be sent again.
    if (answer?.ok) close(true)
  }
  return (
    <PageFrame title="Mật khẩu đăng nhập" isLoading={isLoading}>
      <p className="px-16 pt-24 text-center text-14 font-medium">
        Vui lòng thiết lập mật khẩu để bảo vệ tài khoản của bạn tốt hơn
      </p>
      <PasswordForm kind="login" onSubmit={({ next }) => void submit(next)} />
    </PageFrame>
  )
}
