/*
 * Takes the code from the buyer and has DeletionCode check it. The typed digits, the resend
 * deadline and the refused code live in the page; the error, the lock and the busy flag live in
 * the bloc. A right code opens the outcome page, while refusals and renewals come back as signals
 * that shake or empty the field.
 */
import { useEffect, useRef, useState } from 'react'
import { useCountdown } from '@/common/ui/countdown/use-countdown'
import { CodeField } from '@/common/ui/input/code-field'
import { WideButton } from '@/common/ui/kit/buttons'
import { CircularLoading } from '@/common/ui/kit/circular-loading'
import { useBloc, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import { after } from '@/platform/time/timer'
import { openPage } from '../base/care-pages'
import { CarePage } from '../base/ui/care-page'
import type { CodeRequest } from './account-api'
import { DeletionCode } from './deletion-code'
import { tellUnknownDeletion } from './tell-unknown-deletion'

/** Asks for the code that has come by SMS. The sixth digit sends it. */
export default function CodePage({ phone, request }: { phone: string; request: CodeRequest }) {
  // The request may already bring an error or a lock, and the page then opens showing it.
  const deletion = useOwnBloc(() => new DeletionCode(phone, request))
  const { error, isLocked, isBusy } = useBloc(deletion)
  const [code, setCode] = useState('')
  const [deadline, setDeadline] = useState(inAMinute)
  const seconds = useCountdown(deadline) / 1000
  const field = useRef<HTMLDivElement>(null)
  /** The refused code, which the buyer still sees for a moment. */
  const [refused, setRefused] = useState<string>()

  const check = async (otp: string) => {
    // The keyboard stays: a wrong code is followed by another.
    field.current?.querySelector('input')?.focus()
    // Undefined means refused, or not sent because the bloc was busy or locked. The refused signal
    // deals with a refusal, so nothing follows here.
    const outcome = await deletion.check(otp)
    // The buyer may have gone back meanwhile: the account is deleted all the same.
    if (outcome === 'unknown') {
      setCode('')
      void tellUnknownDeletion()
    } else if (outcome) void openPage('deletionOutcome', { outcome })
  }
  useSignal(deletion.renewed, () => setCode(''))
  useSignal(deletion.refused, () => {
    field.current?.animate(swings, 400)
    setRefused(code)
  })
  useEffect(() => {
    if (refused === undefined) return
    // What after returns becomes the effect's cleanup, which React runs when refused changes or
    // the page goes.
    return after(1500, () => {
      // The buyer may have begun another one.
      setCode((code) => (code === refused ? '' : code))
      setRefused(undefined)
    })
  }, [refused])

  return (
    <CarePage title="Xác thực tài khoản" look="white">
      <div className="px-16 pt-56 text-center">
        <h2 className="text-20 font-bold text-ink">Nhập mã xác thực (OTP)</h2>
        <p className="my-12">
          Mã đã được gửi đến SĐT <b>{phone}</b>
        </p>
        <div ref={field} className="pt-12 pb-8">
          <CodeField
            look="boxes"
            value={code}
            onChange={(next) => {
              // Typing is dropped during a call rather than the field disabled, so it keeps the
              // focus and shows the code that was sent.
              if (isBusy) return
              setCode(next)
              // Emptying the field leaves the error standing; the next digit takes it away.
              if (next && error) deletion.forgetError()
            }}
            onSubmit={(otp) => void check(otp)}
            isWrong={error !== ''}
            isDisabled={isLocked}
          />
        </div>
        <div className="mb-8 flex min-h-24 justify-center">
          {isBusy ? (
            <CircularLoading size={24} />
          ) : (
            <p role="alert" className="line-clamp-2 text-12 text-brand">
              {error}
            </p>
          )}
        </div>
        {!isLocked && (
          <WideButton
            label={seconds > 0 ? `Gửi lại mã sau ${seconds} giây` : 'Gửi lại mã mới'}
            style={seconds > 0 || isBusy ? 'Disable' : 'Primary'}
            onTap={() => {
              // The new minute counts from the tap, not from the answer.
              setDeadline(inAMinute())
              void deletion.sendAgain()
            }}
          />
        )}
      </div>
    </CarePage>
  )
}

const inAMinute = () => Date.now() + 60_000

/**
 * Six keyframes over 400 ms lie 80 ms apart. The first and last are 0, so the field ends where it
 * began.
 */
const swings = [0, 10, -10, 10, -10, 0].map((offset) => ({ transform: `translateX(${offset}px)` }))
