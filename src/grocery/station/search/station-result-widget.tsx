/*
 * Lists the found stations as cards under a heading that depends on whether the account or a place
 * led to them. When a card becomes visible even partly, its number goes to the shared impressions,
 * which track the cards before it. The whole list goes along, because those earlier stations are
 * taken from it.
 */
import type { OGStationEntity } from '@/grocery/core/og-station-entity'
import { OGVisibilityDetector } from '@/grocery/core/og-visibility-detector'
import { NewStationResultItemWidget } from '../cards/new-station-result-item-widget'
import type { StationImpressions } from './station-impressions'

interface StationResultWidgetProps {
  stations: readonly OGStationEntity[]
  /** The server picked them for the buyer's account. */
  isNearUserAddress: boolean
  impressions: StationImpressions
  /**
   * The index counts from 1, as in `see`: the card at `place` 0 is number 1.
   */
  onTapStation: (station: OGStationEntity, index: number) => void
}

/** The stations that were found. */
export const StationResultWidget = ({
  stations,
  isNearUserAddress,
  impressions,
  onTapStation,
}: StationResultWidgetProps) => (
  <section className="px-16 pb-96">
    <h2 className="flex h-28 items-center text-12 font-medium text-body">
      {isNearUserAddress ? 'ĐIỂM NHẬN HÀNG GẦN ĐỊA CHỈ CỦA BẠN' : 'ĐIỂM NHẬN HÀNG GẦN NHẤT'}
    </h2>
    <ul className="flex flex-col gap-12 pt-12">
      {stations.map((station, place) => (
        <li key={station.code}>
          <OGVisibilityDetector
            onVisibilityChanged={(share) => share > 0 && impressions.see(place + 1, stations)}
          >
            <NewStationResultItemWidget
              station={station}
              index={place + 1}
              from="og_station_list"
              onTapStation={onTapStation}
            />
          </OGVisibilityDetector>
        </li>
      ))}
    </ul>
  </section>
)
