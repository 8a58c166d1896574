import { useEffect, useEffectEvent } from 'react'
import { useIsActive } from '@/platform/navigation/use-route'
import { useBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import type { SaleLanding } from '../sale-landing'
import { showSlotEnded } from './slot-ended-dialog'

/** Asks the buyer on to the next slot, once they look at the sale again. */
export function useSlotEnd(landing: SaleLanding, message: string): void {
  const hasEnded = useBloc(landing, { select: (state) => state.hasEnded })
  const isActive = useIsActive()
  const ask = useOneAtATime(async () => {
    await showSlotEnded(message)
    await landing.openNext()
  })
  const askNow = useEffectEvent(ask)
  useEffect(() => {
    if (hasEnded && isActive) askNow()
  }, [hasEnded, isActive])
}
