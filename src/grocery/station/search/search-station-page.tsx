/*
 * Shows the screen where the buyer picks a pickup station and hands the choice on. Stations tapped
 * in the lists, taken on the detail page or returned by the address search all end in `choose`,
 * which adopts the station or, for a saving pack, just passes it back. Typed addresses and map
 * pins go to the cubit instead, which starts a new search and sets the mode. That mode decides
 * whether the body shows a failed location, a request for permission or the results. The search,
 * address and guideline blocs report back through their states, which drive the snack bars, the
 * tracking and the location row.
 */
import { useEffect, useRef } from 'react'
import { useMapAccess } from '@/address/map/use-map-access'
import { SearchFieldButton } from '@/common/ui/input/search-field'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { goToPagePinMap } from '@/grocery/base/core/go-to-page-pin-map'
import { backToHomeC2C } from '@/grocery/base/core/grocery-channel'
import type { GroceryStation } from '@/grocery/base/core/grocery-station'
import { pubSub } from '@/grocery/base/core/pub-sub'
import { openPage } from '@/grocery/base/grocery-pages'
import { pushAndReplaceSourcePage } from '@/grocery/base/links/go-to-url'
import type { PageDestination } from '@/grocery/base/links/link-destination'
import { adoptStation } from '@/grocery/base/station/adopt-station'
import { trackNoServiceView } from '@/grocery/base/tracking/onboarding-events'
import { PageBackButton } from '@/grocery/base/ui/page-bar'
import { showSnackBar } from '@/grocery/base/ui/show-snack-bar'
import { StationSnackBar } from '@/grocery/base/ui/station-snack-bar'
import { StationSnackBarCubit } from '@/grocery/base/ui/station-snack-bar-cubit'
import { appInFront, useBackHandler, useRoute } from '@/platform/navigation/use-route'
import { pop } from '@/platform/navigation/wing-pages'
import { Provide } from '@/platform/state/provide'
import { useBloc, useBlocListener, useOwnBloc } from '@/platform/state/use-bloc'
import { after } from '@/platform/time/timer'
import { searchAddressHintText } from '../address/search-texts'
import { GuidelineBloc } from '../guideline/guideline-bloc'
import type { GuidelineArguments } from '../guideline/guideline-page'
import { filterQuery } from '../station-api'
import {
  trackLocationButton,
  trackLocationClick,
  trackLocationFaq,
  trackLocationRequest,
  trackLocationView,
} from '../station-events'
import { DetectLocationFail, RequestPermission } from './empty-stations'
import { SearchStationCubit, type StationSearch } from './search-station-cubit'
import { StationResults } from './station-results'
import { UserLocationRow } from './user-location-row'

/** The station that the buyer took. */
export interface StationChoice {
  station: GroceryStation
  /** It is another one than before. */
  isStationChanged: boolean
}

/**
 * The fields declared here steer the page itself; the inherited ones are passed on to the cubit as
 * they are.
 */
export interface SearchStationArguments extends StationSearch {
  /** Another flow asks for a station: it gets the choice. Otherwise the page gives way to `source` or the home. */
  isChangeStationFlow?: boolean
  /**
   * Used when `isChangeStationFlow` is false; a flow that waits for a choice gets it through
   * `onResult` and the page's result instead.
   */
  source?: PageDestination
  /** Hears the choice before the page closes, or that the buyer turns back. */
  onResult?: (choice?: StationChoice) => void
  /** The page stays open after a choice: whoever hears of it closes the page. */
  isHoldingSearchStationWidget?: boolean
  /** The home isn't to be loaded anew. */
  isIgnorePubReloadHome?: boolean
  /** Says that the whole region has no station, where none is found. */
  isShowEmptyStationInRegion?: boolean
}

/** Lets the buyer choose where to pick up orders. */
export default function SearchStationPage({
  isChangeStationFlow = false,
  source,
  onResult,
  isHoldingSearchStationWidget = false,
  isIgnorePubReloadHome = false,
  isShowEmptyStationInRegion = false,
  ...place
}: SearchStationArguments) {
  const cubit = useOwnBloc(() => new SearchStationCubit(place))
  const guideline = useOwnBloc(() => new GuidelineBloc())
  const snackBar = useOwnBloc(() => new StationSnackBarCubit())
  const route = useRoute()
  const { mode, text } = useBloc(cubit)
  // The address bloc has states of its own, such as loading, that change nothing in the cubit's
  // state, so the location row needs this second subscription.
  const userAddress = useBloc(cubit.userAddress)

  useEffect(() => {
    // The mode is read from the cubit and not from the rendered `mode`: as a dependency, that
    // would run this effect again at a change of mode, and with it `open` and its searches.
    if (cubit.state.mode === 'permissionDenied') trackLocationView()
    void guideline.add({ kind: 'GetOGGuidelineEvent' })
    // Starts a search for a granted location or for a logged-in buyer who denied it. In the other
    // modes nothing is searched until the buyer acts.
    cubit.open()
  }, [cubit, guideline])
  useBlocListener(guideline, ({ status, snackBar: notice }) => {
    if (status === 'loaded' && notice) snackBar.show(notice, { snackBarStyle: 'blue' })
  })
  // A ref outlives renders without causing one. It keeps the no-service view from being tracked
  // again when a refresh or another address also ends empty.
  const isNoServiceTold = useRef(false)
  useBlocListener(cubit.search, ({ status, errorMessage }) => {
    // The status `empty` stands for two outcomes: no station was found, or the search failed, in
    // which case `errorMessage` has text. Both are tracked as unavailable, but just the second
    // gets a message.
    if (status !== 'empty') return
    trackLocationButton({ buttonName: 'unavailable' })
    if (isShowEmptyStationInRegion && !isNoServiceTold.current) trackNoServiceView()
    isNoServiceTold.current = true
    if (errorMessage === '') return
    after(750, () => {
      // The buyer may have left within the 750 ms, and the message would then appear over another
      // page.
      if (!cubit.isDisposed) showSnackBar({ type: 'error', message: errorMessage, duration: 2000 })
    })
  })
  // Runs when the app comes to the front, not when it leaves it, because the permission may have
  // been changed in the settings meanwhile.
  useBlocListener(appInFront, (isInFront) => isInFront && void cubit.resume())

  const finish = (choice?: StationChoice) => {
    onResult?.(choice)
    // Turning back closes the page even when it is held. With holding on, `finish()` pops, while
    // `finish({ station, … })` leaves the page to whoever heard the choice.
    if (!choice || !isHoldingSearchStationWidget) void pop(choice)
  }
  const leave = () => {
    // A waiting flow is told that there is no choice; without one, the buyer goes to the home.
    if (isChangeStationFlow) finish()
    else void backToHomeC2C()
  }
  // Going back this way ends like the button in the bar, so a waiting flow hears of it in both
  // cases. The tracking of the tap belongs to the button alone.
  useBackHandler(() => {
    leave()
    return true
  })

  /** The position is counted from 1, as the list does it. */
  const choose = (station: GroceryStation, position = 1, isTracked = true) => {
    // A saving pack returns before `adoptStation`, so the buyer's own station stays as it was and
    // the home isn't reloaded.
    if (cubit.isEconomyPack) {
      const { stationIssueText } = station
      // A station with an issue can't be taken for the pack: its text is shown and the page stays
      // open.
      if (stationIssueText) return snackBar.show({ type: 'info', message: stationIssueText })
      return finish({ station, isStationChanged: cubit.isOtherThanSelected(station) })
    }
    const { code, distance } = station
    // Analytics counts from 0, as the impressions do, while the lists count from 1: the third card
    // comes in as 3 and is tracked as 2.
    if (isTracked)
      trackLocationClick({ stationCode: code, distance, position: position - 1, action: 'select' })
    // The station is adopted before the home is told to reload, so that the reload follows the new
    // choice.
    const isStationChanged = adoptStation(station)
    if (!isIgnorePubReloadHome) pubSub.reloadHome.send({})
    // Without a waiting flow `finish` isn't called, so `onResult` doesn't hear of this choice.
    if (isChangeStationFlow) finish({ station, isStationChanged })
    else pushAndReplaceSourcePage(source, { old: route })
  }

  const showDetail = async (station: GroceryStation, position: number) => {
    const isChosen = await openPage('StationDetailPage', {
      stationCode: station.code,
      ref: 'og_station_list',
    })
    // The detail page gives back whether the station was taken there; if so, it counts like a tap
    // on the card at the same position.
    if (isChosen) choose(station, position)
  }

  const openMap = useMapAccess({
    onReady: async (from) => {
      const pinned = await goToPagePinMap({ ref: 'og_station_list' })
      // Leaving the map without a pin keeps the present search, unless the buyer came through the
      // settings: then the phone's position is looked up.
      if (pinned) await cubit.pin(pinned)
      else if (from === 'settings') cubit.leaveMap()
    },
    onAnswered: trackLocationRequest,
  })

  const searchAddress = async () => {
    // The filter is spread last, so it wins over an extra parameter of the same name.
    const result = await openPage('searchAddress', {
      params: { ...cubit.extraParams, ...filterQuery(cubit.filter) },
      notice: guideline.state.snackBar,
      // The session token goes with the first search near this address; a later refresh sends an
      // empty one.
      onAddressSelected: (address, sessionToken) => cubit.chooseAddress(address, sessionToken),
    })
    if (!result) return
    // The result is either a station, taken at once and not tracked as a click here, or a pinned
    // place, which starts a new search.
    if ('station' in result) choose(result.station, result.index, false)
    else await cubit.pin(result)
  }
  const tapSearch = (buttonName: string) => {
    trackLocationButton({ buttonName })
    void searchAddress()
  }

  const explain = async () => {
    trackLocationButton({ buttonName: 'faq' })
    // Stays `close` unless `onAgree` runs while the guideline is open, so it must be read after
    // the awaited page is done.
    let buttonName = 'close'
    const onAgree = () => {
      buttonName = 'agree'
    }
    await openPage('OnlineGroceryGuideLinePage', { bloc: guideline, onAgree } satisfies GuidelineArguments)
    trackLocationFaq({ buttonName })
  }

  return (
    <main className="flex size-full flex-col bg-surface">
      <header className="flex shrink-0 items-center border-b border-line bg-white pt-[env(safe-area-inset-top)]">
        <PageBackButton
          onTap={() => {
            trackLocationButton({ buttonName: 'back' })
            leave()
          }}
        />
        <SearchFieldButton
          text={text}
          hint={searchAddressHintText()}
          onTap={() => tapSearch('input_address')}
        />
        <button
          type="button"
          aria-label="Bản đồ"
          className="shrink-0 p-16"
          onClick={() => {
            trackLocationButton({ buttonName: 'map' })
            void openMap()
          }}
        >
          <ZVResourceImage image="icon24_map" width={24} height={24} />
        </button>
      </header>
      <UserLocationRow
        state={userAddress}
        mode={mode}
        onTap={(buttonName) => {
          // A tap that comes without a name isn't tracked, but it still looks for the phone again.
          if (buttonName) trackLocationButton({ buttonName })
          void cubit.retry()
        }}
      />
      <div className="min-h-0 grow">
        {mode === 'detectLocationFail' ? (
          <div className="size-full bg-white">
            <DetectLocationFail onTapEnterAddress={() => tapSearch('input_address')} />
          </div>
        ) : mode === 'permissionDenied' && !cubit.isForAccount ? (
          <RequestPermission />
        ) : (
          <StationResults
            cubit={cubit}
            isShowEmptyStationInRegion={isShowEmptyStationInRegion}
            onTapStation={choose}
            onTapInfo={showDetail}
            onTapSearchAddress={() => tapSearch('search_with_address')}
          />
        )}
      </div>
      <div className="pointer-events-none absolute inset-x-16 bottom-[max(16px,env(safe-area-inset-bottom))] flex flex-col items-end gap-16 *:pointer-events-auto">
        <StationQuestionFloating onTap={explain} />
        <div className="w-full empty:hidden">
          <Provide blocs={[snackBar]}>
            <StationSnackBar animateOnShow />
          </Provide>
        </div>
      </div>
    </main>
  )
}

/**
 * Its container ignores the pointer except on its direct children, so the list beneath can be used
 * right beside the button.
 */
const StationQuestionFloating = ({ onTap }: { onTap: () => void }) => (
  <button
    type="button"
    aria-label="Cách mua hàng tại điểm nhận"
    onClick={onTap}
    className="flex size-48 items-center justify-center rounded-4 bg-white shadow-[0_0_4px_1px_rgb(158_158_158/40%)]"
  >
    <ZVResourceImage image="icon24_question_circle" width={24} height={24} />
  </button>
)
