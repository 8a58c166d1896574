import { ZvdsSpinner } from '@/common/ui/kit/zvds-spinner'
import type { OGStationEntity } from '@/grocery/core/og-station-entity'
import { WidgetEmpty } from '@/grocery/shared/kit/widget-empty'
import { NewStationResultItemWidget } from '../cards/new-station-result-item-widget'
import { StationHeader } from '../cards/station-header'
import type { SuggestionStationCubit } from '../search/suggestion-station-cubit'
import { SuggestionStationsWidget } from '../search/suggestion-stations-widget'
import type { SearchStationEntity } from '../station-api'
import type { SearchAddressState } from './search-address-bloc'

interface SearchStationBodyProps {
  status: SearchAddressState['searchStationStatus']
  stationData: SearchStationEntity | undefined
  suggestions: SuggestionStationCubit
  onTapStation: (station: OGStationEntity, index: number) => void
  onTapInfo: (station: OGStationEntity) => void
}

/** The recommended stations, and those whose names were searched for. */
export const SearchStationBody = ({
  status,
  stationData,
  suggestions,
  onTapStation,
  onTapInfo,
}: SearchStationBodyProps) => (
  <div className="flex min-h-full flex-col">
    <SuggestionStationsWidget cubit={suggestions} onTapStation={onTapStation} onTapInfo={onTapInfo} />
    {status === 'loading' && (
      <div role="status" className="flex grow items-center justify-center">
        <ZvdsSpinner />
      </div>
    )}
    {status === 'loaded' && stationData && (
      <section className="pt-12">
        <StationHeader title="KẾT QUẢ TÌM KIẾM ĐIỂM NHẬN HÀNG" />
        <ul className="flex flex-col gap-12 px-16 pb-24">
          {stationData.stations.map((station, place) => (
            <li key={station.code}>
              <NewStationResultItemWidget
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
    {status === 'empty' && (
      <WidgetEmpty
        image="img_mascot_error"
        title={stationData?.emptyTitle}
        message={stationData?.emptyMessage ?? ''}
      />
    )}
  </div>
)
