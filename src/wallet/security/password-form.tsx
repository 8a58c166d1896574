/*
 * Collects a new password typed twice, and the old one where it is asked for, and hands them on
 * when they fit together. Everything beyond the three typed texts is worked out anew on each
 * drawing: whether the new one is strong, whether the repeat differs, and whether the form is
 * complete. The kind decides on the rules, the formatting and the messages.
 */
import { useState } from 'react'
import { MainButton } from '../base/kit/main-button'
import { PasswordField, PasswordRule } from '../base/kit/password-field'
import { isWeakPin, loginPasswordRules } from './password-rules'

/** What was typed; `old` is empty where it isn't asked for. */
export interface Passwords {
  old: string
  next: string
}

interface PasswordFormProps {
  /** The one to sign in with, or the six digits that confirm transactions. */
  kind: 'login' | 'transaction'
  /** The present one has to be given, too. */
  asksOld?: boolean
  onSubmit: (passwords: Passwords) => void
  /** Offered beside the present one. */
  onForgotten?: (() => void) | undefined
}

/** Asks for a new password, twice. */
export function PasswordForm({ kind, asksOld = false, onSubmit, onForgotten }: PasswordFormProps) {
  const [old, setOld] = useState('')
  const [next, setNext] = useState('')
  const [again, setAgain] = useState('')
  const isPin = kind === 'transaction'

  // Digits need the full length and must not be weak; a login password has to meet every rule in
  // the list.
  const isStrong = isPin
    ? next.length === pinLength && !isWeakPin(next)
    : loginPasswordRules.every(({ isMet }) => isMet(next))
  // The repeat is only faulted once the new password is strong and something is typed in the
  // second field. A half-typed repeat already counts as unlike.
  const isUnlike = isStrong && again !== '' && again !== next
  const isComplete = isStrong && again === next && (!asksOld || old !== '')

  // Applied to both new fields. The old field takes it for digits only, so an old login password
  // is not cut to 16 characters.
  const field = isPin
    ? ({ format: pinOf, inputMode: 'numeric' } as const)
    : { format: (text: string) => text.slice(0, 16) }
  return (
    <form
      className="py-24"
      onSubmit={(event) => {
        // Without this the browser would submit the form itself and load the page anew.
        // Completeness is checked here too, because this event has its own way to `onSubmit`
        // beside the button's tap.
        event.preventDefault()
        if (isComplete) onSubmit({ old, next })
      }}
    >
      {asksOld && (
        <PasswordField
          {...(isPin && field)}
          title="Nhập mật khẩu cũ"
          placeholder="Nhập mật khẩu cũ"
          value={old}
          onChange={setOld}
        />
      )}
      {asksOld && onForgotten && (
        <button
          type="button"
          onClick={onForgotten}
          className="-mt-12 mb-4 ml-auto block px-16 py-12 text-12 font-medium text-wallet"
        >
          Quên mật khẩu
        </button>
      )}
      <PasswordField
        {...field}
        isNew
        title="Nhập mật khẩu mới"
        description="Nhập mật khẩu mới không được trùng với mật khẩu gần nhất"
        placeholder="Mật khẩu mới"
        value={next}
        onChange={setNext}
        error={isPin && next.length === pinLength && !isStrong ? weak : undefined}
      />
      {!isPin && (
        <ul className="mb-12 flex flex-col gap-4 px-16">
          {loginPasswordRules.map(({ text, isMet }) => (
            <PasswordRule key={text} text={text} isMet={next === '' ? undefined : isMet(next)} />
          ))}
        </ul>
      )}
      <PasswordField
        {...field}
        isNew
        title="Xác nhận mật khẩu mới"
        placeholder="Xác nhận mật khẩu mới"
        value={again}
        onChange={setAgain}
        error={isUnlike ? unlike[kind] : undefined}
      />
      <div className="px-16 pt-12">
        <MainButton label="Cập nhật" isDisabled={!isComplete} onTap={() => onSubmit({ old, next })} />
      </div>
    </form>
  )
}

const pinLength = 6
/**
 * Drops whatever isn't a digit, then cuts: "12a3-45 678" becomes "12345678" and then "123456".
 */
const pinOf = (text: string) => text.replace(/\D/g, '').slice(0, pinLength)

/**
 * Shown only at the full six digits, so nobody is warned while still typing.
 */
const weak = 'Mật khẩu có tính bảo mật kém. Bạn chọn mật khẩu khác nhé.'
const unlike = {
  login: 'Mật khẩu đăng nhập không giống nhau. Vui lòng thử lại.',
  transaction: 'Mật khẩu giao dịch không giống nhau. Vui lòng thử lại.',
}
