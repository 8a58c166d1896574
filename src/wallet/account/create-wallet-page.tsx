/*
 * Turns a confirmed code into a new wallet and then into a signed-in user. `confirm` makes the
 * wallet, puts its token into the session, asks for this device to be trusted and has a password
 * chosen before `finishSignIn` decides the result.
 */
import { useClose } from '@/platform/navigation/use-route'
import { type CodeAnswer, codeAnswer } from '../base/confirm/code-answer'
import { CodeStep } from '../base/confirm/code-step'
import { PageFrame } from '../base/kit/page-frame'
import { updateSession } from '../base/session/wallet-session'
import { openPage } from '../base/wallet-pages'
import { createWallet, requestNewWalletCode, trustDevice } from './account-api'
import { finishSignIn } from './sign-in'
import { StepHeading } from './step-frame'

/** Makes a wallet for a phone number, once a code has shown whose that is, and lets the user choose a password. */
export default function CreateWalletPage({ phone }: { phone: string }) {
  const close = useClose<boolean>()
  const confirm = async (code: string): Promise<CodeAnswer<boolean>> => {
    const answer = await createWallet(phone, code)
    if (!answer.ok) return codeAnswer<boolean>(answer)
    const { token, userId, displayName, phoneNumber = phone } = answer.value
    updateSession({ walletToken: token })
    // Not awaited: the sign-in goes on whether or not this succeeds.
    void trustDevice(phoneNumber, code, 'create_wallet')
    // The wallet exists by now, so leaving the password page ends the step with false instead of
    // asking for the code again.
    if (!(await openPage('first_login_password'))) return { end: false }
    return { end: await finishSignIn({ token, userId, fullName: displayName }, phone) }
  }
  return (
    <PageFrame>
      <StepHeading title="Nhập mã xác nhận" />
      <CodeStep
        phone={phone}
        wait={60}
        sendCode={() => requestNewWalletCode(phone)}
        confirm={confirm}
        onEnd={close}
      />
    </PageFrame>
  )
}
