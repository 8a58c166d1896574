import { ZvdsSpinner } from '@/common/ui/kit/zvds-spinner'
import { RefreshIndicator } from '@/common/ui/scroll/refresh-indicator'
import { Scroller } from '@/common/ui/scroll/scroller'
import type { OGStationEntity } from '@/grocery/core/og-station-entity'
import { useBloc } from '@/platform/state/use-bloc'
import { EmptyStationInRegionWidget, EmptyStationWidget } from './empty-stations'
import type { SearchStationState } from './search-station-bloc'
import type { SearchStationCubit } from './search-station-cubit'
import { StationResultWidget } from './station-result-widget'
import { SuggestionStationsWidget } from './suggestion-stations-widget'

interface StationResultsProps {
  cubit: SearchStationCubit
  isShowEmptyStationInRegion: boolean
  /** Both get the station's position, counted from 1. */
  onTapStation: (station: OGStationEntity, position: number) => void
  onTapInfo: (station: OGStationEntity, position: number) => void
  onTapSearchAddress: () => void
}

/** The recommended stations, and those that were found. */
export function StationResults({ cubit, ...actions }: StationResultsProps) {
  const state = useBloc(cubit.search)
  const { onTapStation, onTapInfo } = actions
  return (
    <Scroller className="flex flex-col">
      <RefreshIndicator onRefresh={() => cubit.refresh()} />
      <div className="pt-12 pb-8">
        <SuggestionStationsWidget
          cubit={cubit.suggestions}
          onTapStation={(station, index) => onTapStation(station, index + 1)}
          onTapInfo={(station, index) => onTapInfo(station, index + 1)}
        />
      </div>
      {state.status === 'loading' && (
        <div role="status" className="flex grow items-center justify-center">
          <ZvdsSpinner />
        </div>
      )}
      {state.status === 'loaded' && (
        <StationResultWidget
          stations={state.stationList}
          isNearUserAddress={cubit.isForAccount}
          impressions={cubit.impressions}
          onTapStation={onTapStation}
        />
      )}
      {state.status === 'empty' && <EmptyView state={state} {...actions} />}
    </Scroller>
  )
}

interface EmptyViewProps extends Omit<StationResultsProps, 'cubit'> {
  state: SearchStationState
}

const EmptyView = ({ state, isShowEmptyStationInRegion, onTapSearchAddress }: EmptyViewProps) =>
  isShowEmptyStationInRegion ? (
    <EmptyStationInRegionWidget {...state} onTapOtherAddress={onTapSearchAddress} />
  ) : (
    <EmptyStationWidget onTapSearchAddress={onTapSearchAddress} />
  )
