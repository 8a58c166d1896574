import { useEffect, useRef, useState } from 'react'
import { SuggestBanners } from '@/common/help/suggest-banner'
import { getSuggestBannerList } from '@/common/help/suggest-banner-api'
import { deepLinkBloc } from '@/common/session/deep-link-bloc'
import { eitherToken } from '@/common/session/final-user'
import { useTirselUser } from '@/common/session/use-tirsel-user'
import { logEvent, logScreen } from '@/common/tracking/digital-goods/tracking-delegate'
import { useBackOrExit } from '@/common/ui/frame/back-button'
import { ImageEx } from '@/common/ui/media/image-ex'
import { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { Scroller } from '@/common/ui/scroll/scroller'
import { NoNetworkPage } from '@/common/ui/state/no-network-page'
import { useIsActive } from '@/platform/navigation/use-route'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { categories, loadCategories } from '../../base/catalogue/categories-api'
import { HomeAppBar } from './home-app-bar'
import { QuickPayments } from './quick-payments'
import { fetchQuickPayments } from './quick-payments-api'
import { SeeMoreButton } from './see-more-button'
import { ServiceGrid } from './service-grid'

/** The utilities' landing page: all services, what the buyer often pays, and promotions. */
export default function UtilitiesHome() {
  const leave = useBackOrExit()
  const [page] = useState(() => new ScrollController())
  const known = useBloc(categories)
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
  useEffect(() => void promotions.load(), [promotions])
  useEntryEvents(known.length > 0)

  if (known.length === 0 && !isLoading) {
    return <NoNetworkPage onRetry={() => void services.load()} onBack={leave} />
  }
  const hasPayments = paymentsAnswer?.ok !== false
  const group = promotionsAnswer?.ok ? promotionsAnswer.value : undefined
  return (
    <div className="relative size-full bg-white">
      <Scroller controller={page} className="pb-76">
        {hasPayments && (
          <ImageEx
            url="assets/bg_top_home_new.png"
            fit="fill"
            className="absolute inset-x-0 -top-60 h-234 w-full"
          />
        )}
        <div className="relative pt-[calc(50px+env(safe-area-inset-top))]">
          {hasPayments && (
            <div className="mb-12">
              <QuickPayments payments={paymentsAnswer?.value} />
            </div>
          )}
          <ServiceGrid services={known} />
          {known.length > 0 && group && <SuggestBanners group={group} position="home" />}
        </div>
      </Scroller>
      <HomeAppBar page={page} isRed={!hasPayments} />
      {known.length > 0 && group?.banners?.length ? <SeeMoreButton page={page} /> : null}
    </div>
  )
}

/** Tells once that the buyer has come here: not while the page only lies below another. */
function useEntryEvents(isLoaded: boolean): void {
  const isActive = useIsActive()
  const told = useRef(false)
  useEffect(() => {
    if (!isActive || !isLoaded || told.current) return
    told.current = true
    const { queryParams, originUri = '' } = deepLinkBloc.state
    logScreen()
    logEvent('digital_homepage', { source: queryParams.ref ?? '', url: originUri })
  }, [isActive, isLoaded])
}
