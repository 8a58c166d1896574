import type { Wheel } from '../../base/wheel-records'
import type { WheelVisit } from '../wheel-visit'

/**
 * Which of the tabs below the sales' wheel a visit begins with: 0 sells now, 1 in the next time slot. Nothing where it
 * begins with the wheel.
 */
export function firstTab(link: WheelVisit['link'], { meta }: Wheel): 0 | 1 | undefined {
  const { slotId = 1, nextSlotId, player } = meta
  if (link.slotId !== undefined) return Number(link.slotId) === nextSlotId ? 1 : 0
  const canOnlyBuy = player?.turns === 0 && slotId > 0
  return canOnlyBuy || link.page === '1' ? 0 : undefined
}
