import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { openPage } from '../../base/event-pages'
import { useBuyerGate } from '../../base/use-buyer-gate'
import type { WheelKind } from '../base/wheel-kind'
import { showWheelMenu } from '../kit/wheel-menu'

/** Opens a wheel's menu, and the page that is chosen there. Who has won is for buyers who are known. */
export function useWheelMenu(wheel: WheelKind): () => void {
  const { gate } = useBuyerGate({ screenName: 'LuckyWheel' })
  const openResults = gate(() => openPage('wheelResults', { kind: wheel }))
  return useOneAtATime(async () => {
    const chosen = await showWheelMenu(wheel)
    if (chosen === 'results') openResults()
    if (chosen === 'rules') void openPage('wheelRules', { kind: wheel })
  })
}
