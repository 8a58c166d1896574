import { useEffect, useEffectEvent, useState } from 'react'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { ok, type Result } from '@/platform/result/result'
import { isSessionOver, type WalletFailure } from '../base/client/open-answer'
import { WaitingDots } from '../base/kit/loading-marks'
import { PageFrame } from '../base/kit/page-frame'
import { useRequest } from '../base/kit/use-request'
import { fetchLimits } from '../base/limits/limits'
import type { Pages } from '../base/wallet-pages'
import { AmountForm, type AmountFormProps } from './amount-form'
import { ObstaclePage } from './obstacle-page'
import { findReceiver, type Obstacle } from './receiver'
import { findGrelbyReceiver } from './to-grelby'

type Found = { obstacle: Obstacle } | Pick<AmountFormProps, 'receiver' | 'sender'>

/** Finds out whether the chosen person can receive money, and then asks how much. */
export default function TransferAmountPage({
  contact,
  isToGrelby = false,
}: Pages['transfer_amount']['arguments']) {
  const [found, setFound] = useState<Found>()
  const [refusal, setRefusal] = useState('')
  const { isLoading, send } = useRequest()

  const find = async (): Promise<Result<Found, WalletFailure>> => {
    const limits = fetchLimits('transfer')
    const checked = await (isToGrelby ? findGrelbyReceiver(contact.phone) : findReceiver(contact))
    if (!checked.ok) return checked
    if ('obstacle' in checked.value) return ok(checked.value)
    const { receiver } = checked.value
    const answer = await limits
    if (!answer.ok) return answer
    const { kycLevel, rows } = answer.value
    return ok({ receiver, sender: { ...rows.at(-1), kycLevel } })
  }
  const start = async () => {
    const answer = await send(find, { isTold: (failure) => !isSessionOver(failure) })
    if (answer?.ok) setFound(answer.value)
    else setRefusal(answer?.failure.kind === 'refused' ? answer.failure.message : '')
  }
  const begin = useEffectEvent(() => void start())
  useEffect(() => begin(), [])

  if (found && 'obstacle' in found) return <ObstaclePage obstacle={found.obstacle} />
  if (found) return <AmountForm {...found} isToGrelby={isToGrelby} />
  return (
    <PageFrame title="Chuyển tiền" isStill>
      {isLoading ? (
        <div className="flex h-full items-center justify-center">
          <WaitingDots />
        </div>
      ) : (
        <ErrorLoadingPage message={refusal} onRetry={() => void start()} />
      )}
    </PageFrame>
  )
}
