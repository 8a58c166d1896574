/*
 * Ties a text field, a two-way switch and two result lists to one bloc that holds the search
 * state. Typed text reaches the bloc at once, but its search is debounced, and the search type in
 * the state decides which list is visible. A picked address leaves through the callback and the
 * page then closes without a result, while a tapped station or a point pinned on the map becomes
 * the result of the page. The session token is refreshed on opening and cleared on a pick, so
 * whoever needs it must read it before that.
 */
import { useEffect, useState } from 'react'
import type { FoundAddress } from '@/address/map/search/found-address'
import { SearchAddressBody } from '@/address/map/search/search-address-body'
import { useMapAccess } from '@/address/map/use-map-access'
import { SearchField } from '@/common/ui/input/search-field'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { Scroller } from '@/common/ui/scroll/scroller'
import { goToPagePinMap, type PinnedPlace } from '@/grocery/base/core/go-to-page-pin-map'
import type { GroceryStation } from '@/grocery/base/core/grocery-station'
import type { Notice } from '@/grocery/base/core/notices'
import { openPage } from '@/grocery/base/grocery-pages'
import { trackStationAddressInputButton } from '@/grocery/base/tracking/station-events'
import { PageBackButton } from '@/grocery/base/ui/page-bar'
import { StationSnackBar } from '@/grocery/base/ui/station-snack-bar'
import { StationSnackBarCubit } from '@/grocery/base/ui/station-snack-bar-cubit'
import type { JsonObject } from '@/platform/json/json-object'
import { hideKeyboard } from '@/platform/navigation/use-route'
import { pop } from '@/platform/navigation/wing-pages'
import { Provide } from '@/platform/state/provide'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { debounced } from '@/platform/time/debounce'
import { SuggestionStationCubit } from '../search/suggestion-station-cubit'
import { trackLocationRequest, trackLocationSearch } from '../station-events'
import { SearchAddressBloc } from './search-address-bloc'
import { SearchStationBody } from './search-station-body'
import { searchAddressHintText } from './search-texts'
import { SearchTypeChooser } from './search-type-chooser'

export interface SearchAddressArguments {
  /** Go with every search, by the names of the wire. */
  params?: JsonObject
  /** Stands on the page when it opens. */
  notice?: Notice | undefined
  /** Gets the picked place while the page is still open, with the token under which the places were searched. */
  onAddressSelected: (place: FoundAddress, sessionToken: string) => void
}

/** A station with its place in the list, or a point of the map. */
export type SearchAddressResult = { station: GroceryStation; index: number } | PinnedPlace

/** Lets the buyer type where to pick up orders: an address, or the name of a station. */
export default function SearchAddressPage({ params, notice, onAddressSelected }: SearchAddressArguments) {
  const bloc = useOwnBloc(() => new SearchAddressBloc(params))
  const suggestions = useOwnBloc(() => new SuggestionStationCubit())
  const snackBar = useOwnBloc(() => new StationSnackBarCubit())
  const state = useBloc(bloc)
  const { searchType } = state
  // The text in the field. Submit tracking and the retry of the station list read it, while
  // tracking of a picked address reads bloc.searchTerm instead.
  const [typed, setTyped] = useState('')

  // Searches without delay; the debounced form and the retry both go through it. The event carries
  // the keyword alone, not the search type.
  const search = (keyword: string) => void bloc.add({ kind: 'SearchAddressEvent', keyword })
  // Kept in state so that all renders share one timer; a new debounced function per render could
  // not call off the search of an earlier keystroke. It captures the search of the first render,
  // which works because that function reads nothing but the bloc. Typing "ch" and then "cho"
  // before the delay of 1000 runs out gives a single search, for "cho".
  const [searchSoon] = useState(() => debounced(search, 1000))
  // The cancel function itself is the cleanup, so a search that still waits is dropped when the
  // page goes away.
  useEffect(() => searchSoon.cancel, [searchSoon])
  const type = (text: string) => {
    setTyped(text)
    bloc.type(text)
    // Only the exact empty string takes the clearing path below; a single space counts as text and
    // is searched for.
    if (text !== '') return searchSoon(text)
    // Without this, a search for the text that was just deleted would still run after the field is
    // empty.
    searchSoon.cancel()
    bloc.clearKeyword()
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: this is how the page opens
  useEffect(() => {
    // Shown on opening only; a notice that changes later has no effect, as the effect does not run
    // again.
    if (notice) snackBar.show(notice, { snackBarStyle: 'blue' })
    // Comes before the events, so that a token stands ready when the first search or pick reads
    // it.
    bloc.refreshSessionToken()
    void bloc.add({ kind: 'SearchInitial' })
    void bloc.add({ kind: 'GetSearchHistoryEvent' })
    // Loaded even while the address side is showing, so the recommendations may already be there
    // when the buyer switches.
    void suggestions.getSuggestStation()
  }, [])

  // Completes the choice of an address: the order matters, since the callback needs the token that
  // is cleared near the end.
  const pick = (entity: FoundAddress, position: number) => {
    void bloc.add({ kind: 'SaveSearchHistoryEvent', entity })
    onAddressSelected(entity, bloc.sessionToken)
    trackLocationSearch({
      searchTerm: bloc.searchTerm,
      searchDropdown: entity.address,
      searchType: 'drop_down',
      position,
    })
    bloc.clearSessionToken()
    // Pops without a value, because the callback has already delivered the place.
    void pop()
  }

  const openMap = useMapAccess({
    onReady: async () => {
      hideKeyboard()
      const pinned = await goToPagePinMap({ ref: 'address_input' })
      // Coming back from the map without a place keeps this page open for more typing; a pinned
      // place is passed on as the page's own result.
      if (pinned) void pop(pinned)
    },
    onAnswered: trackLocationRequest,
  })

  return (
    <main className="flex size-full flex-col bg-surface">
      <header className="flex shrink-0 items-center bg-white pt-[env(safe-area-inset-top)]">
        <PageBackButton />
        <SearchField
          value={typed}
          onChange={type}
          hint={searchType === 'address' ? searchAddressHintText() : 'Nhập tên điểm nhận hàng'}
          onSubmit={() => {
            // Submitting starts no search of its own: the debounced one from typing goes on, and
            // only the keyboard and the tracking are dealt with here.
            hideKeyboard()
            trackLocationSearch({ searchTerm: typed, searchType: 'typing', position: 0 })
          }}
          autoFocus
        />
        {searchType === 'address' ? (
          <button
            type="button"
            aria-label="Bản đồ"
            className="shrink-0 p-16"
            onClick={() => {
              // Tracked before access to the map is sought, so the tap counts whether or not the
              // map opens.
              trackStationAddressInputButton()
              void openMap()
            }}
          >
            <ZVResourceImage image="icon24_map" width={24} height={24} />
          </button>
        ) : (
          <div className="w-16 shrink-0" />
        )}
      </header>
      <SearchTypeChooser
        searchType={searchType}
        isTipShown={state.isShowStationTooltip}
        onChosen={(next) => void bloc.add({ kind: 'SearchTypeChangedEvent', searchType: next })}
        onTapTip={() => void bloc.add({ kind: 'SearchHideTooltip' })}
      />
      {/* Both stay drawn and keep their places. */}
      <div className="relative min-h-0 grow" onTouchMove={hideKeyboard}>
        <Part isShown={searchType === 'address'}>
          <SearchAddressBody {...state} status={state.searchAddressStatus} onPick={pick} />
        </Part>
        <Part isShown={searchType === 'station'}>
          <SearchStationBody
            status={state.searchStationStatus}
            stationData={state.stationData}
            suggestions={suggestions}
            onTapStation={(station, index) => void pop({ station, index })}
            onTapInfo={({ code }) =>
              void openPage('StationDetailPage', { stationCode: code, ref: 'address_input' })
            }
            onRetry={() => search(typed)}
          />
        </Part>
      </div>
      <div className="absolute inset-x-16 bottom-[env(safe-area-inset-bottom)] empty:hidden">
        <Provide blocs={[snackBar]}>
          <StationSnackBar />
        </Provide>
      </div>
    </main>
  )
}

/**
 * Both parts lie on top of each other in the same area. The hidden one is made invisible rather
 * than removed, which keeps its layout and scroll offset, and inert keeps focus and taps away from
 * it.
 */
const Part = ({ isShown, children }: { isShown: boolean; children: React.ReactNode }) => (
  <div inert={!isShown} className={`absolute inset-0 ${isShown ? '' : 'invisible'}`}>
    <Scroller>{children}</Scroller>
  </div>
)
