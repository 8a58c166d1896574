/*
 * Puts the landing page together from three independent requests: services, earlier payments and
 * promotions. The service list is read from the shared `categories`, so one that is already known
 * is drawn at once while a fresh load runs. The other two only add to the page: if either fails,
 * its part is left out and the rest stands. `useEntry` tells tracking of the visit and offers
 * vouchers, but not before services are known and the page is the active one.
 */
import { useEffect, useRef, useState } from 'react'
import { SuggestBanners } from '@/common/help/suggest-banner'
import { getSuggestBannerList } from '@/common/help/suggest-banner-api'
import { PreferentialList } from '@/common/redeem/preferential-list'
import { deepLinkBloc } from '@/common/session/deep-link-bloc'
import { eitherToken } from '@/common/session/final-user'
import { useTirselUser } from '@/common/session/use-tirsel-user'
import { logEvent, logScreen } from '@/common/tracking/digital-goods/tracking-delegate'
import { useBackOrExit } from '@/common/ui/frame/back-button'
import { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { Scroller } from '@/common/ui/scroll/scroller'
import { NoNetworkPage } from '@/common/ui/state/no-network-page'
import { useIsActive } from '@/platform/navigation/use-route'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { after } from '@/platform/time/timer'
import { categories, loadCategories } from '../../base/catalogue/categories-api'
import { TopGround } from '../../base/frame/top-ground'
import { HomeAppBar } from './home-app-bar'
import { QuickPayments } from './quick-payments'
import { fetchQuickPayments, isOffered } from './quick-payments-api'
import { SeeMoreButton } from './see-more-button'
import { ServiceGrid } from './service-grid'
import { findVouchers, showVouchers } from './voucher-popup'

/** The utilities' landing page: all services, what the buyer often pays, and promotions. */
export default function UtilitiesHome() {
  const leave = useBackOrExit()
  const [page] = useState(() => new ScrollController())
  const known = useBloc(categories)
  // Used for its loading state and for trying again; what is drawn comes from `known`.
  const services = useOwnBloc(() => new Fetched(() => loadCategories({ fresh: true })))
  const payments = useOwnBloc(() => new Fetched(fetchQuickPayments))
  const promotions = useOwnBloc(() => new Fetched(() => getSuggestBannerList('home', '')))
  const { isLoading } = useBloc(services)
  const paymentsAnswer = useBloc(payments).answer
  const promotionsAnswer = useBloc(promotions).answer

  // Another token may bring other services, and other things to be paid again.
  const token = eitherToken(useTirselUser())
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above
  useEffect(() => {
    void services.load()
    void payments.load()
  }, [services, payments, token])
  // Kept apart from the effect above so that a change of token doesn't ask for the promotions
  // again.
  useEffect(() => void promotions.load(), [promotions])
  useEntry(known.length > 0)

  // A failed load counts only if there is nothing to draw. With services already known, a failed
  // refresh leaves the page as it is.
  if (known.length === 0 && !isLoading) {
    return <NoNetworkPage onRetry={() => void services.load()} onBack={leave} />
  }
  // No answer yet: this is undefined but `hasPayments` is true, so placeholders show. A failed
  // answer: undefined again, but `hasPayments` is false and the section goes. A good answer with
  // nothing offered gives an empty list, and the section goes as well.
  const shownPayments = paymentsAnswer?.ok ? paymentsAnswer.value.filter(isOffered) : undefined
  // Until they have come, placeholders keep their place.
  const hasPayments = !paymentsAnswer || !!shownPayments?.length
  const group = promotionsAnswer?.ok ? promotionsAnswer.value : undefined
  return (
    <div className="relative size-full bg-white">
      <Scroller controller={page} className="pb-76">
        {hasPayments && (
          <TopGround url="assets/bg_top_home_new.png" className="absolute inset-x-0 -top-60 h-234 w-full" />
        )}
        <div className="relative pt-[calc(50px+env(safe-area-inset-top))]">
          {hasPayments && (
            <div className="mb-12">
              <QuickPayments payments={shownPayments} />
            </div>
          )}
          <ServiceGrid services={known} />
          {known.length > 0 && <PreferentialList hasGraySpacing className="pt-16" />}
          {known.length > 0 && group && <SuggestBanners group={group} position="home" />}
        </div>
      </Scroller>
      <HomeAppBar page={page} isRed={!hasPayments} />
      {known.length > 0 && group?.banners?.length ? <SeeMoreButton page={page} /> : null}
    </div>
  )
}

/** What happens once when the buyer has come here: not while the page only lies below another. */
function useEntry(isLoaded: boolean): void {
  const isActive = useIsActive()
  const isHere = isActive && isLoaded
  // The timer below fires long after the render that started it, whose `isHere` would be out of
  // date. The ref gives it the present value.
  const isStillHere = useRef(isHere)
  // Without a dependency list this runs after every render, and it stands before the effects that
  // rely on the ref, so they find it up to date.
  useEffect(() => {
    isStillHere.current = isHere
  })

  // A ref outlives the page being covered and shown again, so a return to it isn't logged as a
  // second visit; a new mount is.
  const isTold = useRef(false)
  useEffect(() => {
    if (!isHere || isTold.current) return
    isTold.current = true
    const { queryParams, originUri = '' } = deepLinkBloc.state
    logScreen()
    logEvent('digital_homepage', { source: queryParams.ref ?? '', url: originUri })
  }, [isHere])

  const { userStatus, wallet } = useTirselUser()
  // The status and wallet may arrive after the page has opened; the effect below then runs when
  // this turns true.
  const wantsVouchers = isHere && userStatus === 'Linked' && wallet?.showPromotionPopup === true
  const hasAsked = useRef(false)
  useEffect(() => {
    if (!wantsVouchers || hasAsked.current) return
    // Set before the request goes out, so that leaving and returning while it runs doesn't start
    // another.
    hasAsked.current = true
    void findVouchers().then((vouchers) => {
      // The buyer may leave within this second. Then nothing is shown, and as only `showVouchers`
      // stores the day, a later mount may still offer them today.
      if (vouchers.length > 0) after(1000, () => void (isStillHere.current && showVouchers(vouchers)))
    })
  }, [wantsVouchers])
}
