/*
 * Sets a new login password in two steps on one page. The code step comes first and yields a
 * token; holding that token is what switches the page to the password form, whose request needs
 * it. The page closes with the new password, or with nothing when it can't be known whether the
 * change was made.
 */
import { useState } from 'react'
import { useClose } from '@/platform/navigation/use-route'
import { mayHaveHappened } from '../base/client/open-answer'
import { codeAnswer } from '../base/confirm/code-answer'
import { CodeStep } from '../base/confirm/code-step'
import { PageFrame } from '../base/kit/page-frame'
import { useRequest } from '../base/kit/use-request'
import { PasswordForm } from './password-form'
import { CodePage, tellUnknownPassword } from './password-page'
import { checkRecoveryCode, recoverPassword, requestRecoveryCode } from './security-api'

/** Lets who has forgotten their password set another, once a code shows that the phone is theirs. */
export default function ForgottenPasswordPage({ phone }: { phone: string }) {
  const close = useClose<string>()
  const [token, setToken] = useState<string>()
  const { isLoading, send } = useRequest()

  const submit = async (password: string) => {
    const answer = await send(() => recoverPassword(token ?? '', password), {
      tag: '(72)',
      isTold: mayHaveHappened,
    })
    if (answer?.ok) return close(password)
    // Either there is no answer or the change surely wasn't made: the form stays for another try.
    if (!answer || !mayHaveHappened(answer.failure)) return
    // The new password may be in force or not. Closing with it would tell the opener that it is,
    // so the page closes with nothing.
    await tellUnknownPassword()
    close()
  }
  if (token === undefined)
    return (
      <PageFrame>
        <CodePage>
          <CodeStep
            phone={phone}
            sendCode={() => requestRecoveryCode(phone)}
            confirm={async (code) => codeAnswer(await checkRecoveryCode(phone, code))}
            onEnd={({ forgotToken = '' }) => setToken(forgotToken)}
            errorCode={72}
          />
        </CodePage>
      </PageFrame>
    )
  return (
    <PageFrame title="Mật khẩu đăng nhập" isLoading={isLoading}>
      <PasswordForm kind="login" onSubmit={({ next }) => void submit(next)} />
    </PageFrame>
  )
}
