/*
 * Puts the recommended strip above the outcome of the search, in one scroller that can be pulled
 * to refresh. The strip stays in place while the part below changes between spinner, list and
 * empty view with the search's status. Taps are passed up to the page, and a refresh or retry goes
 * to the cubit, which repeats the search that fits its present place.
 */
import { BrandSpinner } from '@/common/ui/kit/brand-spinner'
import { RefreshIndicator } from '@/common/ui/scroll/refresh-indicator'
import { Scroller } from '@/common/ui/scroll/scroller'
import type { GroceryStation } from '@/grocery/base/core/grocery-station'
import { LoadingFailed } from '@/grocery/base/ui/nothing-found'
import { useBloc } from '@/platform/state/use-bloc'
import { EmptyStation, EmptyStationInRegion } from './empty-stations'
import type { SearchStationState } from './search-station-bloc'
import type { SearchStationCubit } from './search-station-cubit'
import { StationResult } from './station-result'
import { SuggestionStations } from './suggestion-stations'

interface StationResultsProps {
  cubit: SearchStationCubit
  isShowEmptyStationInRegion: boolean
  /** Both get the station's position, counted from 1. */
  onTapStation: (station: GroceryStation, position: number) => void
  onTapInfo: (station: GroceryStation, position: number) => void
  onTapSearchAddress: () => void
}

/** The recommended stations, and those that were found. */
export function StationResults({ cubit, ...actions }: StationResultsProps) {
  // Watches the search alone. The heading's `isForAccount` is read while rendering, and the page,
  // which watches the mode, renders this anew when that changes.
  const state = useBloc(cubit.search)
  // The strip counts from 0 and the list from 1, so 1 is added to the strip's index: its first
  // station is passed up as position 1.
  const { onTapStation, onTapInfo } = actions
  return (
    <Scroller className="flex flex-col">
      <RefreshIndicator onRefresh={() => cubit.refresh()} />
      <div className="pt-12 pb-8">
        <SuggestionStations
          cubit={cubit.suggestions}
          onTapStation={(station, index) => onTapStation(station, index + 1)}
          onTapInfo={(station, index) => onTapInfo(station, index + 1)}
        />
      </div>
      {state.status === 'loading' && (
        <div role="status" className="flex grow items-center justify-center">
          <BrandSpinner />
        </div>
      )}
      {state.status === 'loaded' && (
        <StationResult
          stations={state.stationList}
          isNearUserAddress={cubit.isForAccount}
          impressions={cubit.impressions}
          onTapStation={onTapStation}
        />
      )}
      {state.status === 'empty' && (
        // The page's floating button must leave those below free.
        <div className="pb-72">
          {state.errorMessage ? (
            <LoadingFailed onRetry={() => void cubit.refresh()} />
          ) : (
            <EmptyView state={state} {...actions} />
          )}
        </div>
      )}
    </Scroller>
  )
}

interface EmptyViewProps extends Omit<StationResultsProps, 'cubit'> {
  state: SearchStationState
}

/**
 * Reached when a search ended empty without an error message; a failed one offers a retry instead.
 */
const EmptyView = ({ state, isShowEmptyStationInRegion, onTapSearchAddress }: EmptyViewProps) =>
  isShowEmptyStationInRegion ? (
    <EmptyStationInRegion {...state} onTapOtherAddress={onTapSearchAddress} />
  ) : (
    <EmptyStation onTapSearchAddress={onTapSearchAddress} />
  )
