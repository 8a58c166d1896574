import { useState } from 'react'
import { useCountdown } from '@/common/ui/countdown/use-countdown'
import { CodeField } from '@/common/ui/input/code-field'
import { listenForSms } from '@/common/ui/input/listen-for-sms'

interface OtpInputProps {
  /** Who sends the code by SMS. */
  sender: string
  /** What was wrong with the last code, which is then gone from the field. */
  error: string
  isDisabled?: boolean
  /** The buyer has begun a new code: the error no longer counts. */
  onType: () => void
  onSubmit: (code: string) => void
  onResend: () => void
}

/** Six digits from an SMS. They can be typed for a minute; then, or before, another code can be sent. */
export function OtpInput({ sender, error, isDisabled, onType, onSubmit, onResend }: OtpInputProps) {
  const [code, setCode] = useState('')
  const [shownError, setShownError] = useState(error)
  const [deadline, setDeadline] = useState(inAMinute)
  const remaining = useCountdown(deadline)
  if (error !== shownError) {
    setShownError(error)
    if (error) setCode('')
  }

  const change = (text: string) => {
    setCode(text)
    if (text && error) onType()
  }
  const resend = () => {
    setDeadline(inAMinute())
    setCode('')
    onResend()
  }
  return (
    <div className="flex flex-col gap-12">
      {remaining > 0 && (
        <CodeField
          // Each code wants the keyboard, and its message to be heard.
          key={deadline}
          value={code}
          onChange={change}
          onSubmit={onSubmit}
          isDisabled={isDisabled}
          isWrong={error !== ''}
          listenForCode={(onCode) => listenForSms(sender, onCode)}
        />
      )}
      {/* A code may be refused after its minute. */}
      {(remaining > 0 || error) && (
        <p role="alert" className="min-h-14 text-14 text-brand">
          {error}
        </p>
      )}
      <div className="flex items-center justify-center gap-8">
        <button type="button" className="py-8 text-16 text-info" onClick={resend}>
          Gửi lại OTP
        </button>
        <CountdownRing remaining={remaining} />
      </div>
    </div>
  )
}

const minute = 60_000
const inAMinute = () => Date.now() + minute

/** The seconds left, in a ring that empties. */
const CountdownRing = ({ remaining }: { remaining: number }) => (
  <span role="timer" className="relative flex size-32 items-center justify-center text-12 tabular-nums">
    <svg viewBox="0 0 32 32" aria-hidden="true" className="absolute inset-0 -rotate-90">
      <circle cx="16" cy="16" r="14" fill="none" strokeWidth="2" className="stroke-line" />
      <circle
        cx="16"
        cy="16"
        r="14"
        fill="none"
        strokeWidth="2"
        pathLength={minute}
        strokeDasharray={`${remaining} ${minute}`}
        className="stroke-info"
      />
    </svg>
    {Math.max(0, remaining / 1000 - 1)}
  </span>
)
