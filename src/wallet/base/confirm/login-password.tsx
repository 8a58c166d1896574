import { maybe } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { walletClient } from '../client/wallet-client'
import { askUser } from '../kit/show-alert'
import { walletSession } from '../session/wallet-session'
import { openPage } from '../wallet-pages'
import { type CodeAnswer, codeAnswer } from './code-answer'

/** How many more passwords or codes can be tried; it comes with some refusals. */
const Refused = record({ data: maybe.one(record({ remaining: maybe.int() })) })
export const triesOf = (answer: unknown) => Refused.read(answer).data

/** Succeeds when this is the password that the user signs in with. */
export const tryPin = (phone: string, pincode: string) =>
  walletClient('id', { token: 'TirSel wallet', renews: 'expired' }).post('/api/auth/check_pincode_auth', {
    phone,
    pincode,
  })

/** Checks the password that the user signs in with, before a transaction that it confirms. */
export async function checkPin(pincode: string): Promise<CodeAnswer<undefined>> {
  const { phone = '' } = walletSession.state
  const answer = await tryPin(phone, pincode)
  if (answer.ok) return { end: undefined }
  const { failure } = answer
  const remaining = failure.kind === 'refused' ? triesOf(failure.answer)?.remaining : undefined
  if (remaining === undefined) return codeAnswer(answer) as Promise<CodeAnswer<undefined>>
  if (remaining > 0) return { error: `Mật khẩu không đúng, bạn còn ${remaining} lần thử` }
  await offerNewPassword('Bạn đã nhập sai mật khẩu 3 lần, vui lòng lấy lại mật khẩu bằng OTP')
  return {}
}

/** After too many wrong ones: tells so, and lets the user set a new one if they want to. */
export async function offerNewPassword(message: string, title?: string): Promise<void> {
  const wantsNew = await askUser({ message, yes: 'Đồng ý', no: 'Để Sau', ...(title && { title }) })
  if (wantsNew) await setForgottenPassword()
}

/** Lets the user set a new password after a code by SMS. Answers the new one, or nothing when they turned back. */
export const setForgottenPassword = (phone = walletSession.state.phone ?? ''): Promise<string | undefined> =>
  openPage('forgotten_password', { phone })

export const ForgottenPassword = () => (
  <button
    type="button"
    onClick={() => void setForgottenPassword()}
    className="mx-auto block p-12 text-14 font-medium text-wallet"
  >
    Quên mật khẩu
  </button>
)
