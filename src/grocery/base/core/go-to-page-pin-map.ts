import { openPage } from '@/grocery/base/grocery-pages'
import { trackStationMapPinClick, trackStationMapPinView } from '../tracking/station-events'

/** A place that the buyer has pointed at on the map. */
export interface PinnedPlace {
  lat: number
  long: number
  address: string
}

export interface PinMapArguments {
  /** Where the map opens. */
  address?: string
  lat?: number
  long?: number
  title?: string
  /** Asks once more when the place lies far from the address. */
  isVerifyBuyerAddress?: boolean
  onTapMyLocation?: () => void
}

/** Lets the buyer point at a place; `ref` tells analytics from which page. Nothing when the buyer turns back. */
export async function goToPagePinMap({
  ref = '',
  ...place
}: PinMapArguments & { ref?: string }): Promise<PinnedPlace | undefined> {
  trackStationMapPinView({ source: ref })
  const onTapMyLocation = () => {
    trackStationMapPinClick({ button: 'relocate' })
    place.onTapMyLocation?.()
  }
  const pinned = await openPage('ogPinMap', { ...place, onTapMyLocation })
  trackStationMapPinClick({ button: pinned ? 'confirm' : 'back' })
  return pinned
}
