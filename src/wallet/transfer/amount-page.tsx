/*
 * Looks up the receiver and the sender's limits, and then shows the amount form, or the obstacle
 * that stands in the way. Until either is found, a waiting page is shown, with the service's
 * refusal if there was one and a retry that runs the same search again.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { ok, type Result } from '@/platform/result/result'
import type { WalletFailure } from '../base/client/open-answer'
import { AwaitedPage } from '../base/kit/awaited-page'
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
    // Started before the receiver is checked and awaited after, so both run side by side. A failed
    // check or an obstacle returns at once, without waiting for the limits.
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
    const answer = await send(find, { isTold: ({ kind }) => kind !== 'sessionOver' })
    // Only a refusal brings its own message; after other failures, or no answer, the text is
    // emptied.
    if (answer?.ok) setFound(answer.value)
    else setRefusal(answer?.failure.kind === 'refused' ? answer.failure.message : '')
  }
  // The effect can run on mounting alone and still call the current `start`, without listing it as
  // a dependency.
  const begin = useEffectEvent(() => void start())
  useEffect(() => begin(), [])

  if (found && 'obstacle' in found) return <ObstaclePage obstacle={found.obstacle} />
  if (found) return <AmountForm {...found} isToGrelby={isToGrelby} />
  return (
    <AwaitedPage title="Chuyển tiền" isLoading={isLoading} message={refusal} onRetry={() => void start()} />
  )
}
