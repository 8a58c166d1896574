import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react'
import { useCountdown } from '@/common/ui/countdown/use-countdown'
import type { Result } from '@/platform/result/result'
import type { WalletFailure } from '../client/open-answer'
import { CodeCells } from '../kit/code-cells'
import { WaitingDots } from '../kit/loading-marks'
import { ResendCode } from '../kit/resend-code'
import { type CodeAnswer, codeAnswer } from './code-answer'
import { hidePhone } from './hidden-phone'

export interface CodeStepProps<T> {
  /** Checks a code, each once. */
  confirm: (code: string) => Promise<CodeAnswer<T>>
  onEnd: (end: T) => void
  /** Sends a code by SMS: the first when the step opens, another when the user asks for it. */
  sendCode?: (() => Promise<Result<unknown, WalletFailure>>) | undefined
  /** The first code is on its way already. */
  isSent?: boolean
  /** Seconds until another code can be asked for. */
  wait?: number
  /** Where the code went. */
  phone?: string | undefined
  /** Stands above the cells in place of where the code went. */
  children?: ReactNode
  length?: number
  /** For PINs: dots in place of the digits. */
  isHidden?: boolean
  look?: 'lines' | 'boxes'
  /** The number by which the help line knows the call that checks codes. */
  errorCode?: number | undefined
  /** What holds before the first code: that there were too many wrong ones a while ago. */
  before?: { error?: string | undefined; lockedUntil?: number | undefined }
}

/** Asks for a code, until `confirm` makes an end of it. For pages and sheets. */
export function CodeStep<T>({
  confirm,
  onEnd,
  sendCode,
  isSent = false,
  wait = 90,
  phone = '',
  children,
  before = {},
  ...cells
}: CodeStepProps<T>) {
  const [code, setCode] = useState('')
  const [{ error, lockedUntil = 0 }, setLast] = useState(before)
  const [isChecking, setIsChecking] = useState(false)
  const [isSending, setIsSending] = useState(false)
  const [nextFrom, setNextFrom] = useState(() => (isSent ? Date.now() + wait * 1000 : 0))
  const isLocked = useCountdown(lockedUntil, () => lockedUntil && setLast({})) > 0

  const send = async () => {
    if (!sendCode) return
    setIsSending(true)
    const answer = await sendCode()
    if (answer.ok) setNextFrom(Date.now() + wait * 1000)
    else {
      const told = await codeAnswer(answer)
      if ('error' in told) setLast((last) => ({ ...last, error: told.error }))
    }
    setIsSending(false)
  }
  const isBegun = useRef(isSent || lockedUntil > Date.now())
  const begin = useEffectEvent(() => {
    if (!isBegun.current) void send()
    isBegun.current = true
  })
  useEffect(() => begin(), [])

  const type = (typed: string) => {
    setCode(typed)
    setLast({})
  }
  const submit = async (typed: string) => {
    setIsChecking(true)
    const answer = await confirm(typed)
    // It takes no other code while it goes: an SMS would confirm once more.
    if ('end' in answer) return onEnd(answer.end)
    setIsChecking(false)
    setLast(answer)
    // Without a word about it there is nothing to correct.
    if (!answer.error || answer.lockedUntil) setCode('')
  }
  const resend = () => {
    type('')
    void send()
  }
  return (
    <div className="text-center">
      <CodeCells
        {...cells}
        value={code}
        onChange={type}
        onSubmit={(typed) => void submit(typed)}
        error={error}
        isDisabled={isChecking || isLocked}
      >
        {children ?? (
          <>
            Vui lòng nhập mã xác nhận (OTP) vừa được gửi đến số điện thoại <b>{hidePhone(phone)}</b>
          </>
        )}
      </CodeCells>
      <div className="flex h-44 items-center justify-center">
        {isChecking || isSending ? (
          <WaitingDots />
        ) : (
          sendCode && !isLocked && <ResendCode from={nextFrom} onResend={resend} />
        )}
      </div>
    </div>
  )
}
