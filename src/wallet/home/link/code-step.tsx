import { useState } from 'react'
import { OtpInput } from '@/common/session/otp-input'
import { CircularLoading } from '@/common/ui/kit/circular-loading'
import type { Result } from '@/platform/result/result'
import { codeFailureText, failureText } from '../../base/client/failure-text'
import type { WalletFailure } from '../../base/client/open-answer'

interface CodeStepProps {
  phone: string
  /** Why the first code couldn't be sent. */
  problem?: string
  sendCode: () => Promise<Result<unknown, WalletFailure>>
  /** Checks a code. An answer that never came is looked up before it counts as a failure. */
  confirm: (code: string) => Promise<Result<unknown, WalletFailure>>
  onDone: () => void
}

/** Asks for the code that was sent to the buyer's phone. */
export function CodeStep({ phone, problem = '', sendCode, confirm, onDone }: CodeStepProps) {
  const [error, setError] = useState(problem)
  const [isBusy, setIsBusy] = useState(false)

  const resend = async () => {
    setError('')
    const answer = await sendCode()
    if (!answer.ok) setError(failureText(answer.failure))
  }
  const submit = async (code: string) => {
    setIsBusy(true)
    const answer = await confirm(code)
    setIsBusy(false)
    if (answer.ok) onDone()
    else setError(codeFailureText(answer.failure))
  }
  return (
    <section className="px-16 pt-32 text-center">
      <h2 className="text-20 font-semibold">Nhập mã OTP</h2>
      <p className="mx-16 mt-8 mb-40 text-14 text-muted">
        Mã xác thực OTP (6 số) đã được gửi tới số điện thoại {phone}.
      </p>
      <OtpInput
        sender="TIRSEL"
        error={error}
        isDisabled={isBusy}
        onType={() => setError('')}
        onSubmit={(code) => void submit(code)}
        onResend={() => void resend()}
      />
      {isBusy && (
        <div className="mt-12 flex justify-center">
          <CircularLoading size={20} color="var(--color-wallet)" />
        </div>
      )}
    </section>
  )
}
