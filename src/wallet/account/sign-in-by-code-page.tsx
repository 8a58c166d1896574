/*
 * Signs a user in with a code and then settles what the account still lacks. `confirm` sends the
 * code and keeps the count of wrong ones in step, while `enter` stores the token, has the device
 * trusted and leads through a password change or a first password where one is needed.
 */
import { useClose } from '@/platform/navigation/use-route'
import { type CodeAnswer, codeAnswer } from '../base/confirm/code-answer'
import { CodeStep } from '../base/confirm/code-step'
import { PageFrame } from '../base/kit/page-frame'
import { tellFailure } from '../base/kit/tell-failure'
import { updateSession } from '../base/session/wallet-session'
import { openPage } from '../base/wallet-pages'
import { type Login, logInByCode, requestDeviceCode, trustDevice } from './account-api'
import { countWrongCode, forgetWrongCodes, lockOf } from './code-lock'
import { finishSignIn, needsNewPassword, replacePassword, signInByPassword } from './sign-in'
import { StepHeading } from './step-frame'

interface SignInByCodePageProps {
  phone: string
  fullName?: string | undefined
}

/** The wallet isn't known on this device: a code shows that it is the user's. */
export default function SignInByCodePage({ phone, fullName }: SignInByCodePageProps) {
  const close = useClose<boolean>()
  const confirm = async (code: string): Promise<CodeAnswer<boolean>> => {
    const answer = await logInByCode(phone, code)
    if (answer.ok) {
      forgetWrongCodes(phone)
      return { end: await enter(answer.value, phone, code) }
    }
    // Only a refusal counts as a wrong code; other failures leave the count alone. The first two
    // refusals get undefined from `countWrongCode` and fall back to the service's own answer, and
    // the third returns the lock.
    const isWrong = answer.failure.kind === 'refused'
    return (isWrong && countWrongCode(phone)) || codeAnswer<boolean>(answer)
  }
  return (
    <PageFrame>
      <StepHeading title={`Xin chào,\n${fullName || phone}!`} />
      <CodeStep
        phone={phone}
        wait={60}
        before={lockOf(phone)}
        sendCode={() => requestDeviceCode(phone)}
        confirm={confirm}
        onEnd={close}
      />
    </PageFrame>
  )
}

/** The code is spent: whatever is still missing, there is no way back to it. */
async function enter(login: Login, phone: string, code: string): Promise<boolean> {
  updateSession({ walletToken: login.token })
  void trustDevice(phone, code)
  if (needsNewPassword(login)) {
    const password = await replacePassword(login, phone)
    if (password === undefined) return false
    // The new password is used for a fresh sign-in, which takes the place of the login that came
    // with the code.
    const answer = await signInByPassword(phone, password)
    if (!answer.ok) await tellFailure(answer.failure)
    return answer.ok && answer.value
  }
  // An absent `usePincode` counts as false here, so a first password is asked for.
  if (!login.usePincode && !(await openPage('first_login_password'))) return false
  return finishSignIn(login, phone)
}
