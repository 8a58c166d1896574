/*
 * Draws the station side of the search: the recommended stations stay on top, and below them comes
 * at most one view, picked by the status together with the presence of stationData. It holds no
 * state, so taps and retries go straight to the callbacks. A combination without a view, such as
 * 'loaded' with no data, leaves just the recommendations.
 */
import { BrandSpinner } from '@/common/ui/kit/brand-spinner'
import type { GroceryStation } from '@/grocery/base/core/grocery-station'
import type { FoundStations } from '@/grocery/base/station/found-stations'
import { LoadingFailed, NothingFound } from '@/grocery/base/ui/nothing-found'
import { NewStationResultItem } from '../cards/new-station-result-item'
import { StationHeader } from '../cards/station-header'
import type { SuggestionStationCubit } from '../search/suggestion-station-cubit'
import { SuggestionStations } from '../search/suggestion-stations'
import type { SearchAddressState } from './search-address-bloc'

interface SearchStationBodyProps {
  /**
   * The value 'empty' stands for two outcomes, a failed search and one without matches;
   * stationData tells them apart.
   */
  status: SearchAddressState['searchStationStatus']
  /**
   * When the status is 'empty', undefined brings up the retry view, while a value supplies the
   * title and message for no matches.
   */
  stationData: FoundStations | undefined
  suggestions: SuggestionStationCubit
  /**
   * For search results the index counts from 1, since each row gets place + 1: the third result
   * reports 3.
   */
  onTapStation: (station: GroceryStation, index: number) => void
  onTapInfo: (station: GroceryStation) => void
  onRetry: () => void
}

/** The recommended stations, and those whose names were searched for. */
export const SearchStationBody = ({
  status,
  stationData,
  suggestions,
  onTapStation,
  onTapInfo,
  onRetry,
}: SearchStationBodyProps) => (
  <div className="flex min-h-full flex-col">
    <SuggestionStations cubit={suggestions} onTapStation={onTapStation} onTapInfo={onTapInfo} />
    {status === 'loading' && (
      <div role="status" className="flex grow items-center justify-center">
        <BrandSpinner />
      </div>
    )}
    {status === 'loaded' && stationData && (
      <section className="pt-12">
        <StationHeader title="KẾT QUẢ TÌM KIẾM ĐIỂM NHẬN HÀNG" />
        <ul className="flex flex-col gap-12 px-16 pb-24">
          {stationData.stations.map((station, place) => (
            <li key={station.code}>
              <NewStationResultItem
                station={station}
                index={place + 1}
                from="og_station_list"
                onTapStation={onTapStation}
              />
            </li>
          ))}
        </ul>
      </section>
    )}
    {status === 'empty' && !stationData && <LoadingFailed onRetry={onRetry} />}
    {status === 'empty' && stationData && (
      <NothingFound
        image="img_mascot_error"
        title={stationData.emptyTitle}
        message={stationData.emptyMessage}
      />
    )}
  </div>
)
