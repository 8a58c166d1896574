import { useState } from 'react'
import type { Result } from '@/platform/result/result'
import type { WalletFailure } from '../../base/client/open-answer'
import { CodeCells } from '../../base/kit/code-cells'
import { WaitingDots } from '../../base/kit/loading-marks'
import { ResendCode } from '../../base/kit/resend-code'
import { tellFailure } from '../../base/kit/tell-failure'

interface CodeStepProps {
  phone: string
  sendCode: () => Promise<unknown>
  /** Checks a code; what a page can look up without an answer, it does there. */
  confirm: (code: string) => Promise<Result<unknown, WalletFailure>>
  onDone: () => void
}

/** Asks for the code that was sent to the buyer's phone. */
export function CodeStep({ phone, sendCode, confirm, onDone }: CodeStepProps) {
  const [code, setCode] = useState('')
  const [error, setError] = useState('')
  const [isBusy, setIsBusy] = useState(false)
  const [nextFrom, setNextFrom] = useState(inAMinute)

  const type = (text: string) => {
    setCode(text)
    setError('')
  }
  const submit = async (typed: string) => {
    setIsBusy(true)
    const answer = await confirm(typed)
    setIsBusy(false)
    if (answer.ok) return onDone()
    const { failure } = answer
    // A wrong code has a status that elsewhere means the end of the session.
    if (failure.kind === 'refused' && failure.code !== '0' && failure.message) setError(failure.message)
    else await tellFailure(failure)
  }
  const resend = () => {
    type('')
    setNextFrom(inAMinute())
    void sendCode()
  }
  return (
    <section className="pt-24">
      <CodeCells
        value={code}
        onChange={type}
        onSubmit={(typed) => void submit(typed)}
        error={error}
        isDisabled={isBusy}
        autoFocus
      >
        Nhập mã xác thực (6 số) đã được gửi tới số điện thoại {phone}
      </CodeCells>
      {isBusy ? (
        <div className="flex justify-center">
          <WaitingDots />
        </div>
      ) : (
        <ResendCode from={nextFrom} onResend={resend} />
      )}
    </section>
  )
}

const inAMinute = () => Date.now() + 60_000
