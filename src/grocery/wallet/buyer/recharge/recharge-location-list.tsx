/*
 * Lists the stations below an HTML message and connects each card to analytics, the map and the
 * phone. Visibility reports feed the impressions, whereas taps are tracked before the map or the
 * dialler is launched, so they count even if the launch fails.
 */
import { useRef } from 'react'
import { HtmlView } from '@/common/ui/media/html-view'
import type { GroceryStation } from '@/grocery/base/core/grocery-station'
import { VisibilityDetector } from '@/grocery/base/core/visibility-detector'
import { launchMap } from '@/grocery/base/station/launch-map'
import {
  trackWalletStationAction,
  trackWalletStationImpression,
} from '@/grocery/base/tracking/grelby-wallet-events'
import { trackStationDetailNoMapPopup } from '@/grocery/base/tracking/station-events'
import { launchUrl } from '@/platform/device/launch-url'
import { decimalText } from '@/platform/json/text-form'
import { RechargeLocation } from './recharge-location'

interface RechargeLocationListProps {
  /** HTML */
  message: string
  stations: readonly GroceryStation[]
}

/**
 * The count of seen cards lives as long as this component. The page replaces the list with a
 * spinner while it loads, so fresh stations start again from 0.
 */
export function RechargeLocationList({ message, stations }: RechargeLocationListProps) {
  // How far analytics know that the buyer has looked.
  const seen = useRef(0)

  // Shared by impressions and actions so that both describe a station alike. The distance is in
  // metres and is sent in kilometres: 1250 becomes '1.25'.
  const parametersOf = (station: GroceryStation, position: number) => ({
    stationDistance: decimalText(station.distance / 1000),
    stationCode: station.code,
    position,
  })
  /** Cards that a quick scroll has jumped over count as well. */
  const see = (position: number) => {
    // The ref holds the next position to report. At 1, seeing card 3 reports 1, 2 and 3 and leaves
    // it at 4; scrolling back to card 2 then reports nothing.
    for (; seen.current <= position; seen.current++) {
      const station = stations[seen.current]
      if (station) trackWalletStationImpression(parametersOf(station, seen.current))
    }
  }
  // The extra event is sent only when launchMap reports that it didn't succeed.
  const showWay = async (station: GroceryStation, position: number) => {
    trackWalletStationAction({ ...parametersOf(station, position), action: 'show' })
    if (!(await launchMap(station.lat, station.lng))) trackStationDetailNoMapPopup()
  }
  const call = (station: GroceryStation, position: number) => {
    trackWalletStationAction({ ...parametersOf(station, position), action: 'call' })
    void launchUrl(`tel:${station.phone}`)
  }

  return (
    <section className="px-16 py-12">
      <HtmlView html={message} className="text-12 leading-16 text-muted" />
      <ul className="mt-12 flex flex-col gap-12">
        {stations.map((station, position) => (
          <li key={station.code}>
            <VisibilityDetector onVisibilityChanged={(share) => share > 0 && see(position)}>
              <RechargeLocation
                station={station}
                onDirection={() => void showWay(station, position)}
                onCall={() => call(station, position)}
              />
            </VisibilityDetector>
          </li>
        ))}
      </ul>
    </section>
  )
}
