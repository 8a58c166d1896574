/*
 * Renders the search result as a headed list and connects two things to its cards: the tap, which
 * is passed up, and the visibility, which feeds the impressions. Both count from 1, so `place` 0
 * becomes 1.
 */
import type { GroceryStation } from '@/grocery/base/core/grocery-station'
import { VisibilityDetector } from '@/grocery/base/core/visibility-detector'
import { NewStationResultItem } from '../cards/new-station-result-item'
import type { StationImpressions } from './station-impressions'

interface StationResultProps {
  stations: readonly GroceryStation[]
  /** The server picked them for the buyer's account. */
  isNearUserAddress: boolean
  /**
   * Owned by the cubit, which resets it on refresh. If cards 1, 2 and 3 appear in turn, card 2
   * causes position 0 to be tracked and card 3 position 1.
   */
  impressions: StationImpressions
  onTapStation: (station: GroceryStation, index: number) => void
}

/** The stations that were found. */
export const StationResult = ({
  stations,
  isNearUserAddress,
  impressions,
  onTapStation,
}: StationResultProps) => (
  <section className="px-16 pb-96">
    <h2 className="flex h-28 items-center text-12 font-medium text-body">
      {isNearUserAddress ? 'ĐIỂM NHẬN HÀNG GẦN ĐỊA CHỈ CỦA BẠN' : 'ĐIỂM NHẬN HÀNG GẦN NHẤT'}
    </h2>
    <ul className="flex flex-col gap-12 pt-12">
      {stations.map((station, place) => (
        <li key={station.code}>
          <VisibilityDetector
            onVisibilityChanged={(share) => share > 0 && impressions.see(place + 1, stations)}
          >
            <NewStationResultItem
              station={station}
              index={place + 1}
              from="og_station_list"
              onTapStation={onTapStation}
            />
          </VisibilityDetector>
        </li>
      ))}
    </ul>
  </section>
)
