/*
 * Shows the form for a bus search and opens the list of trips for it. `BusHome` is made from the
 * link that led here and loads first; if the form is whole after that and the page is still in
 * front, the search starts by itself. Stations and the day are picked on pages of their own, whose
 * answers go into the form. When the shared config says that the service isn't active, a landing
 * page takes the form's place.
 */
import { useEffect, useEffectEvent, useRef } from 'react'
import { SuggestBanner } from '@/common/help/suggest-banner'
import { RedeemBanner } from '@/common/redeem/redeem-banner'
import { useBannerPage } from '@/common/ui/frame/banner-page'
import { BaseCard } from '@/common/ui/kit/base-card'
import { BottomButton } from '@/common/ui/kit/bottom-button'
import { LoadingIndicator } from '@/common/ui/kit/loading-indicators'
import { useLifecycle, useNavigator, useRoute } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { TripDatesFields } from '../../base/dates/trip-dates-fields'
import { linkTo } from '../../base/frame/addresses'
import type { TabProps } from '../../base/frame/services'
import type { TripEnd } from '../../base/station-picker/station-choice'
import { StationPair } from '../../base/station-picker/station-pair'
import { openPage } from '../../base/utility-pages'
import { busConfig } from '../bus-config'
import { busStationKind } from '../bus-station'
import { loadBusConfig } from '../buses-api'
import { trackBusHome, trackSearch } from '../track-buses'
import { BusHome } from './bus-home'
import { busStationWords } from './bus-station-words'
import { Landing } from './landing/landing'

/** The form of a search for trips, or what is to come while the service isn't open. */
export default function BusHomePage({ category, link, isCurrent }: TabProps) {
  const home = useOwnBloc(() => new BusHome(link))
  const { isLoading } = useBloc(home)
  const config = useBloc(busConfig)
  const { start, end, departure, showsMissing } = useBloc(home.form)
  const navigator = useNavigator()
  const route = useRoute()

  const page = useBannerPage()
  const card = useRef<HTMLDivElement>(null)
  // A search that the form turns down opens nothing and scrolls to the card instead, where the
  // missing fields are named.
  const search = useOneAtATime(async () => {
    if (!home.form.search()) return page?.scrollToPart(card.current, 50)
    // Read from the form itself, not from the values of the render above: `begin` comes here right
    // after a load, when those may still be the old ones. The check below also narrows the types
    // for `order`.
    const { start, end, departure } = home.form.state
    if (!start || !end || !departure) return
    const order = { category, from: start, to: end, day: departure }
    trackSearch(order)
    const address = linkTo('tien-ich/ve-xe/chon-chuyen-xe')
    // The filters are taken from `home` only here, after the form has passed, so a search that was
    // turned down leaves them there.
    await openPage('busTrips', { order, filters: home.takeFilters() }, { address })
  })
  // Loads, then searches without a tap if the form is whole. It is an effect event so that the
  // effect below can run it without listing it as a dependency.
  const begin = useEffectEvent(async () => {
    const isWhole = await home.load()
    // The buyer may have gone elsewhere meanwhile.
    if (isWhole && isShown()) search()
  })
  // Asked after the load, so it has to see the present props and not those of the first render,
  // which an effect event does. Both must hold: this tab is the current one, and no other page
  // lies on top. Otherwise the list of trips would open over whatever the buyer went to.
  const isShown = useEffectEvent(() => isCurrent && navigator.isTop(route))
  // The empty list ties the load to the page's mounting; later renders don't repeat it.
  useEffect(() => void begin(), [])
  // The effect depends on the text of the address, so a new link object with the same address
  // isn't tracked again.
  const { href } = link
  useEffect(() => trackBusHome(category, new URL(href)), [category, href])
  // Learns of the searches made meanwhile.
  const refresh = () => home.state.isLoading || void loadBusConfig()
  // During the first load a resume asks for nothing more. `home.state` is read at that moment, so
  // an older render can't mislead it.
  useLifecycle({ onResume: refresh })

  // `picking` says which end was tapped, while both ends go along and the answer may change
  // either. Closing the page without a choice leaves the form as it was.
  const pickStations = useOneAtATime(async (picking: TripEnd) => {
    const chosen = await openPage('busStations', { choice: { start, end, picking } })
    if (chosen) home.form.change(chosen)
  })
  // Only the day of departure is asked for and taken over, as this search has no way back.
  const pickDay = useOneAtATime(async () => {
    const dates = await openPage('pickDates', { categoryId: 'bus-ticket', hasReturn: false, departure })
    if (dates) home.form.change({ departure: dates.departure })
  })

  // These early returns have to stay below all the hooks, which must run in the same order at each
  // render.
  if (isLoading) return <LoadingIndicator height={innerHeight / 2} />
  // Without a config the form is shown: only one that is there and says inactive leads to the
  // landing page.
  if (config && !config.banner.isActive) return <Landing banner={config.banner.webBanner} />
  // The wrapper of the redeem banner hides when it is empty, so its margin leaves no gap. The
  // messages for missing fields are tested field by field, so each goes as soon as its own field
  // is filled.
  return (
    <>
      <div className="grow">
        <div className="mx-16 mt-16 empty:hidden">
          <RedeemBanner category="bus-ticket" />
        </div>
        <div ref={card}>
          <BaseCard className="mx-16 mt-16">
            <div className="pt-16 pb-4">
              <StationPair
                kind={busStationKind}
                words={busStationWords}
                start={start}
                end={end}
                onTap={pickStations}
                onSwap={(stations) => home.form.change(stations)}
                nameClassName="text-18 font-bold text-utility-ink"
                subNameClassName="text-14 text-utility-ink"
                nameAndSubnameMargin={4}
              />
              {showsMissing && (!start || !end) && (
                <div role="alert" className="flex justify-between px-16 pt-4 text-12 text-primary">
                  <span>{!start && 'Vui lòng chọn điểm đi'}</span>
                  <span>{!end && 'Vui lòng chọn điểm đến'}</span>
                </div>
              )}
              <hr className="mx-16 mt-14 h-1 border-0 bg-line" />
              <TripDatesFields
                trip={{ isRoundTrip: false, picking: 'return', departure }}
                hasReturn={false}
                onChange={pickDay}
              />
              {showsMissing && !departure && (
                <p role="alert" className="px-16 pb-12 text-12 text-primary">
                  Vui lòng chọn ngày đi
                </p>
              )}
            </div>
          </BaseCard>
        </div>
        <div className="mt-16">
          <SuggestBanner category="bus-ticket" position="category" />
        </div>
      </div>
      <div className="sticky bottom-0 z-1">
        <BottomButton label="Tìm vé rẻ" onTap={search} />
      </div>
    </>
  )
}
