import type { Route } from '@/platform/navigation/route'
import type { WheelKind } from '../base/wheel-kind'

/** What a buyer has come for. */
export interface WheelVisit {
  kind: WheelKind
  /** The link's parameters: "play", "page", "slotId", "trackid" and "so_do" count here. */
  link: Readonly<Record<string, string>>
}

/** For `replacePage`: each step of a visit takes the place of the one before, under the same address. */
export const inPlaceOf = (old: Route) => ({
  old,
  ...(old.address !== undefined && { address: old.address }),
})
