import { useEffect, useEffectEvent, useState } from 'react'
import { after } from '@/platform/time/timer'
import { walletEvents } from '../session/wallet-events'

/** How money that was sent has arrived. `unknown`: it may be on its way, and must not be sent again. */
export type MoneyStatus = 'success' | 'failure' | 'unknown'

/**
 * The status of a transaction whose result is shown. While nobody knows it, the service is asked, less and less often.
 * The balance is asked for anew with each end.
 */
export function useSettled(first: MoneyStatus, lookUp: () => Promise<MoneyStatus>): MoneyStatus {
  const [status, setStatus] = useState(first)
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each status
  useEffect(() => walletEvents.balanceChanged.send(), [status])

  const ask = useEffectEvent(lookUp)
  useEffect(() => {
    if (status !== 'unknown') return
    let stop: (() => void) | undefined
    let isLeft = false
    const askAfter = ([wait, ...later]: readonly number[]) => {
      if (wait === undefined) return
      stop = after(wait, async () => {
        const found = await ask()
        if (isLeft) return
        if (found === 'unknown') askAfter(later)
        else setStatus(found)
      })
    }
    askAfter(waits)
    return () => {
      isLeft = true
      stop?.()
    }
  }, [status])
  return status
}

/** In milliseconds, one after the other. */
const waits = [0, 3000, 5000, 10_000, 30_000, 60_000]
