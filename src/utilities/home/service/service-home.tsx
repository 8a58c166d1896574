/*
 * Turns the states of `ServiceHomeBloc` into pages and feeds it the events that matter: the first
 * load, a retry and a change of the buyer's status. A link may also carry a payment code, which is
 * read apart from the load, and an order, which arrives through a signal and goes straight to
 * confirmation. Meanwhile the state stays 'loading', so no tabs flash up behind it.
 */
import { useEffect, useRef } from 'react'
import { redeemPayment } from '@/common/redeem/redeem-payment'
import { useTirselUser } from '@/common/session/use-tirsel-user'
import { BackButton, useBackOrExit } from '@/common/ui/frame/back-button'
import { BannerPage } from '@/common/ui/frame/banner-page'
import { NoNetworkPage } from '@/common/ui/state/no-network-page'
import { useRoute } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import { NotSupportCate } from '../../base/catalogue/not-support-cate'
import { confirm } from '../../base/frame/checkout'
import { ServiceHomeBloc } from './service-home-bloc'
import { ServiceLoading } from './service-loading'
import ServiceMissing from './service-missing'
import { ServiceTabs } from './service-tabs'

/** What a service's link opens: its tab among the others of the group, or whatever the service has for the link. */
export default function ServiceHome({ path, link }: { path: string; link: string }) {
  const route = useRoute()
  const leave = useBackOrExit()
  const bloc = useOwnBloc(() => new ServiceHomeBloc(path, new URL(link)))
  const state = useBloc(bloc)
  useEffect(() => void bloc.load(), [bloc])
  useEffect(() => redeemPayment.readDeepLink(new URL(link).searchParams), [link])
  // The confirmation takes this route's place, so going back from it doesn't return to a page that
  // is still loading.
  useSignal(bloc.ordered, (checkout) => void confirm(checkout, { replace: route }))

  const { userStatus } = useTirselUser()
  const knownStatus = useRef(userStatus)
  useEffect(() => {
    // Leaving 'Empty' is not treated as a change, since the first load is already under way:
    // 'Empty' to 'Linked' does nothing, while 'NotLoggedIn' to 'Linked' refreshes. The ref is
    // renewed either way, so each change is compared with the status just before it.
    if (knownStatus.current !== 'Empty' && knownStatus.current !== userStatus) void bloc.refresh()
    knownStatus.current = userStatus
  }, [bloc, userStatus])

  switch (state.id) {
    case 'loading':
      return <ServiceLoading />
    case 'failed':
      return <NoNetworkPage onRetry={() => void bloc.load()} onBack={leave} />
    case 'page':
      return state.page
    case 'notOffered':
      // A service the app has a module for is sent to the web site; one without a module gets the
      // page that suggests an update.
      return state.isKnown ? <OnWebAlone link={link} /> : <ServiceMissing path={path} />
    case 'tabs':
      return <ServiceTabs {...state} link={new URL(link)} />
  }
}

/** The server doesn't list the service for the app; the web site may have it. */
const OnWebAlone = ({ link }: { link: string }) => (
  <BannerPage title="Tiện ích" leading={<BackButton />}>
    <div className="size-full bg-white">
      <NotSupportCate category={{ link }} />
    </div>
  </BannerPage>
)
