/*
 * Signs in with the password of a given phone number, or hands over to the phone page when there
 * is none. `submit` is the centre: the form calls it with what was typed, and `recover` with a
 * password that was just reset. Refusals either show a message under the field or lead to a choice
 * between a new password and another number.
 */
import { useRef, useState } from 'react'
import { useClose } from '@/platform/navigation/use-route'
import { codeAnswer } from '../base/confirm/code-answer'
import { setForgottenPassword, triesOf } from '../base/confirm/login-password'
import { showDecision } from '../base/kit/show-decision'
import { useRequest } from '../base/kit/use-request'
import { openPage } from '../base/wallet-pages'
import PhonePage from './phone-page'
import { lastPhone, signInByPassword } from './sign-in'
import { StepError, StepFrame } from './step-frame'

interface SignInPageProps {
  phone?: string
  fullName?: string | undefined
  isTyped?: boolean
}

/** Asks for the password of a phone number that the wallet knows on this device. */
export default function SignInPage({ phone = '', ...user }: SignInPageProps) {
  return phone ? <PasswordStep phone={phone} {...user} /> : <PhonePage />
}

function PasswordStep({ phone, fullName, isTyped = false }: SignInPageProps & { phone: string }) {
  const close = useClose<boolean>()
  const input = useRef<HTMLInputElement>(null)
  const [password, setPassword] = useState('')
  const [error, setError] = useState<string>()
  const { isLoading, send } = useRequest()

  // Takes the password as an argument because `recover` has one that was not typed into the field.
  const submit = async (typed: string) => {
    setError(undefined)
    const answer = await send(() => signInByPassword(phone, typed), { isTold: () => true })
    if (answer?.ok && answer.value) return close(true)
    setPassword('')
    input.current?.focus()
    // No answer, or a success that ended in false, has no failure to explain; the field has just
    // been emptied and that is all.
    if (!answer || answer.ok) return
    const { failure } = answer
    const isRefused = failure.kind === 'refused'
    const remaining = isRefused ? triesOf(failure.answer)?.remaining : undefined
    // This code is handled before the count of tries, as it opens a dialog instead of showing a
    // message.
    if (isRefused && failure.code === '26') return afterTooMany()
    // With 2 remaining, the message says that two tries are left. Without a count the refusal goes
    // through `codeAnswer` like other failures.
    if (isRefused && failure.code === '6' && remaining !== undefined)
      return setError(`Mật khẩu không đúng, bạn còn ${remaining} lần thử`)
    const told = await codeAnswer(answer)
    if ('error' in told) setError(told.error)
  }
  const afterTooMany = async () => {
    const wantsNew = await showDecision({
      title: 'Sai mật khẩu!',
      message: 'Bạn đã nhập sai quá 3 lần. Vui lòng đặt lại mật khẩu đăng nhập',
      yes: 'Quên mật khẩu',
      no: 'Đổi số điện thoại',
    })
    // Any answer but yes leads to changing the number.
    await (wantsNew ? recover() : changePhone())
  }
  const recover = async () => {
    const next = await setForgottenPassword(phone)
    // Submits the new password at once, so the user needn't type it again.
    if (next) await submit(next)
  }
  const changePhone = async () => {
    // Must come first: the phone page submits a kept number of full length as soon as it opens,
    // which would bring the user straight back here.
    lastPhone.keep('')
    // The phone page is waiting underneath. Closing without a result makes it restore the session
    // and empty its field.
    if (isTyped) return close()
    // Nothing is waiting underneath in this case, so the phone page opens on top; if it is left,
    // the password step is still here.
    if (await openPage('user_registerPhoneNum')) close(true)
  }
  return (
    <StepFrame
      title={`Xin chào\n${fullName || phone}!`}
      subtitle="Nhập mật khẩu đăng nhập ví điện tử Tirsel"
      isLoading={isLoading}
      bottom={
        <div className="flex justify-between text-14 font-medium text-wallet">
          <button type="button" className="py-12" onClick={() => void changePhone()}>
            Đổi số điện thoại
          </button>
          <button type="button" className="py-12" onClick={() => void recover()}>
            Quên mật khẩu
          </button>
        </div>
      }
    >
      <form
        className="flex items-center rounded-12 border border-line-strong pr-12 pl-36 focus-within:border-wallet"
        onSubmit={(event) => {
          // Keeps the browser from submitting the form itself, which would reload the page.
          event.preventDefault()
          if (password) void submit(password)
        }}
      >
        <input
          ref={input}
          // biome-ignore lint/a11y/noAutofocus: there is nothing else to do here
          autoFocus
          type="password"
          autoComplete="current-password"
          enterKeyHint="go"
          maxLength={16}
          aria-label="Mật khẩu"
          aria-invalid={Boolean(error)}
          value={password}
          onChange={({ target }) => setPassword(target.value)}
          className="h-52 min-w-0 grow bg-transparent text-center text-28 caret-wallet outline-none"
        />
        <button type="submit" aria-label="Đăng nhập" disabled={!password} className="-m-12 p-12 text-muted">
          <svg
            viewBox="0 0 24 24"
            className="size-24"
            fill="none"
            stroke="currentColor"
            strokeWidth="2"
            aria-hidden="true"
          >
            <path d="M4 12h15M12 5l7 7-7 7" />
          </svg>
        </button>
      </form>
      <StepError>{error}</StepError>
    </StepFrame>
  )
}
