import { type ReactNode, useState } from 'react'
import { useClose } from '@/platform/navigation/use-route'
import { WaitingDots } from '../kit/loading-marks'
import { MainButton } from '../kit/main-button'
import { showWalletSheet } from '../kit/show-wallet-sheet'
import { thisLaunch } from '../session/of-launch'
import type { CodeAnswer } from './code-answer'
import { CodeStep, type CodeStepProps } from './code-step'
import { ForgottenPassword } from './login-password'
import { TransactionPasswordField } from './transaction-password-field'

interface Confirmation<T>
  extends Pick<CodeStepProps<T>, 'sendCode' | 'isSent' | 'wait' | 'phone' | 'before' | 'length' | 'look'> {
  /**
   * `code` from an SMS; `password` and `transactionPin` are the two forms of the password for transactions; `pin` is the
   * one that the user signs in with.
   */
  by: keyof typeof kinds
  title?: string
  message?: ReactNode
  /** What confirms a password; the others are complete with their last digit. */
  button?: string
  /** For colours of its own. */
  className?: string
  /** As in a `CodeStep`. `isLeft` tells whether the user has turned away by now, before what can't be undone. */
  confirm: (typed: string, isLeft: () => boolean) => Promise<CodeAnswer<T>>
}

/**
 * Asks in a sheet for what confirms a transaction, until `confirm` makes an end of it, and completes with that end. With
 * nothing when the user turned away. What was begun goes on when the sheet is closed, and its end still comes,
 * unless the wallet was opened anew.
 */
export async function askToConfirm<T>({
  confirm,
  className,
  ...sheet
}: Confirmation<T>): Promise<T | undefined> {
  const isSameLaunch = thisLaunch()
  let isLeft = false
  let last: Promise<CodeAnswer<T>> | undefined
  const check = async (typed: string): Promise<CodeAnswer<T>> => {
    // An SMS may bring its code while the sheet is going.
    if (isLeft) return {}
    last = confirm(typed, () => isLeft)
    return last
  }
  const told = await showWalletSheet<{ end: T }>(<Sheet {...sheet} confirm={check} />, {
    title: sheet.title ?? kinds[sheet.by].title,
    isFirm: true,
    className,
  })
  isLeft = true
  const answer = told ?? (await last)
  return answer && 'end' in answer && isSameLaunch() ? answer.end : undefined
}

const kinds = {
  code: { title: 'Nhập mã OTP', message: 'Vui lòng nhập mã OTP để xác nhận giao dịch' },
  password: { title: 'Nhập mật khẩu giao dịch', message: 'Vui lòng nhập mật khẩu để xác nhận giao dịch' },
  transactionPin: {
    title: 'Nhập mật khẩu giao dịch',
    message: 'Vui lòng nhập mật khẩu để xác nhận giao dịch',
  },
  pin: { title: 'Nhập mã PIN', message: 'Vui lòng nhập mã PIN để xác nhận giao dịch' },
}

type SheetProps<T> = Omit<Confirmation<T>, 'confirm' | 'className'> & Pick<CodeStepProps<T>, 'confirm'>

function Sheet<T>({ by, message, button = 'Xác nhận', ...step }: SheetProps<T>) {
  const close = useClose<{ end: T }>()
  const onEnd = (end: T) => close({ end })
  const text = message ?? (step.phone ? undefined : kinds[by].message)
  if (by === 'password')
    return (
      <PasswordStep confirm={step.confirm} onEnd={onEnd} button={button}>
        {text}
      </PasswordStep>
    )
  return (
    <div className="min-h-230 pb-16">
      <CodeStep {...step} isHidden={by !== 'code'} onEnd={onEnd}>
        {text}
      </CodeStep>
      {by === 'pin' && <ForgottenPassword />}
    </div>
  )
}

interface PasswordStepProps<T> extends Pick<CodeStepProps<T>, 'confirm' | 'onEnd'> {
  button: string
  children: ReactNode
}

function PasswordStep<T>({ confirm, onEnd, button, children }: PasswordStepProps<T>) {
  const [password, setPassword] = useState('')
  const [error, setError] = useState<string>()
  const [isChecking, setIsChecking] = useState(false)

  const submit = async () => {
    setIsChecking(true)
    const answer = await confirm(password)
    if ('end' in answer) return onEnd(answer.end)
    setIsChecking(false)
    setPassword('')
    setError(answer.error)
  }
  return (
    <div className="px-16 pb-16 text-center">
      <p className="pt-16 text-14 font-medium">{children}</p>
      <TransactionPasswordField
        value={password}
        onChange={(typed) => {
          setPassword(typed)
          setError(undefined)
        }}
        onSubmit={() => void submit()}
        error={error}
        isDisabled={isChecking}
      />
      {isChecking ? (
        <div className="flex h-48 items-center justify-center">
          <WaitingDots />
        </div>
      ) : (
        <MainButton label={button} isDisabled={password === ''} onTap={() => void submit()} />
      )}
    </div>
  )
}
