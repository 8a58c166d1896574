import { useState } from 'react'
import { useClose } from '@/platform/navigation/use-route'
import type { CodeAnswer } from '../confirm/code-answer'
import { CodeCells } from '../kit/code-cells'
import { WaitingDots } from '../kit/loading-marks'
import { MainButton } from '../kit/main-button'
import { showWalletSheet } from '../kit/show-wallet-sheet'

/**
 * Asks for the three digits on the back of a saved card, until `check` makes an end of it. Nothing comes when the buyer
 * leaves before: `isLeft` tells the running check not to begin what can't be undone. What it has begun, it ends.
 */
export async function askCardCode<T>(
  check: (code: string, isLeft: () => boolean) => Promise<CodeAnswer<T>>,
): Promise<T | undefined> {
  let isLeft = false
  let last: Promise<CodeAnswer<T>> | undefined
  const submit = (code: string) => {
    last = check(code, () => isLeft)
    return last
  }
  const told = await showWalletSheet<{ end: T }>(<CardCode onSubmit={submit} />, { title: 'Nhập mã CCV' })
  isLeft = true
  const answer = told ?? (await last)
  return answer && 'end' in answer ? answer.end : undefined
}

interface CardCodeProps {
  onSubmit: (code: string) => Promise<CodeAnswer<unknown>>
}

function CardCode({ onSubmit }: CardCodeProps) {
  const close = useClose<CodeAnswer<unknown>>()
  const [code, setCode] = useState('')
  const [error, setError] = useState<string>()
  const [isBusy, setIsBusy] = useState(false)

  const submit = async () => {
    setIsBusy(true)
    const answer = await onSubmit(code)
    if ('end' in answer) return close(answer)
    setIsBusy(false)
    setError(answer.error)
  }
  return (
    <div className="flex min-h-268 flex-col pb-24 text-center">
      <CodeCells
        length={3}
        label="Mã CCV"
        value={code}
        onChange={(next) => {
          setCode(next)
          setError(undefined)
        }}
        isDisabled={isBusy}
        error={error}
      >
        <span className="text-ink/50">Vui lòng nhập mã CCV của bạn</span>
      </CodeCells>
      {isBusy ? (
        <div className="mx-auto py-12">
          <WaitingDots />
        </div>
      ) : (
        <div className="mt-auto px-16">
          <MainButton label="Tiếp tục" isDisabled={code.length < 3} onTap={() => void submit()} />
        </div>
      )}
    </div>
  )
}
