import { type ReactNode, useEffect, useEffectEvent, useState } from 'react'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { useClose } from '@/platform/navigation/use-route'
import type { Result } from '@/platform/result/result'
import type { CareFailure } from '../../base/services/care-client'
import { statusOf } from '../../base/services/care-failure'
import { CarePage } from '../../base/ui/care-page'
import { FailedLoading } from '../../base/ui/failed-loading'
import { showCareMessage } from '../../base/ui/show-care-message'
import { type AlreadyClaimed, refusalText } from './check-order'
import { openFiledClaim } from './file-claim'

/** The service answered, but there is nothing to claim. */
export interface NothingToClaim {
  kind: 'nothing'
  title?: string
  message: string
}

interface ClaimStartProps<T> {
  title: string
  name: string
  look?: 'red' | 'white'
  orderNumber?: string | undefined
  load: () => Promise<Result<T, CareFailure | AlreadyClaimed | NothingToClaim>>
  children: (basis: T) => ReactNode
}

/** Asks what can be claimed before a form opens. What forbids a claim is told, and leads back. */
export function ClaimStart<T>({ load, children, orderNumber, ...frame }: ClaimStartProps<T>) {
  const close = useClose()
  const [basis, setBasis] = useState<T>()
  const [failure, setFailure] = useState<CareFailure>()
  const [tries, setTries] = useState(1)

  const start = useEffectEvent(load)
  const take = useEffectEvent(async (answer: Awaited<ReturnType<typeof load>>) => {
    if (answer.ok) return setBasis(answer.value)
    const { failure } = answer
    if (failure.kind === 'claimed' && failure.claimId)
      return openFiledClaim(failure.claimId, orderNumber ?? '')
    if (failure.kind === 'nothing' || failure.kind === 'claimed')
      await showCareMessage(failure.message, 'title' in failure ? { title: failure.title } : {})
    else if (failure.kind === 'refused' && statusOf(failure) !== 403)
      await showCareMessage(refusalText(failure))
    else return setFailure(failure)
    close()
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: each try asks anew
  useEffect(() => {
    let isLeft = false
    void start().then((answer) => {
      if (!isLeft) void take(answer)
    })
    return () => {
      isLeft = true
    }
  }, [tries])

  if (basis !== undefined) return children(basis)
  const retry = () => {
    setFailure(undefined)
    setTries(tries + 1)
  }
  return (
    <CarePage {...frame}>
      {failure ? <FailedLoading failure={failure} onRetry={retry} /> : <CentredSpinner />}
    </CarePage>
  )
}
