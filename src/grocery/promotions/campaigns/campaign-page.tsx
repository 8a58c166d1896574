/*
 * Shows a campaign or collection: app bar, tabs, a scrolled list of products and the payment bar.
 * One `CampaignBloc` lives as long as the page and holds the state that these parts share; its
 * `listing` loads the products. Mounting starts the first load, and a tab, a login, a pull to
 * refresh or a change of station leads to another. Who came from outside also has the station
 * verified, alongside the loading and not before it.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { pubSub } from '@/grocery/base/core/pub-sub'
import { useWayHome } from '@/grocery/base/core/use-way-home'
import { verifyStation } from '@/grocery/base/dialogs/verify-station'
import type { ArgumentsOf } from '@/grocery/base/grocery-pages'
import { ListScroller } from '@/grocery/base/listing/list-scroller'
import { CommonBottomPayment } from '@/grocery/base/payment-bar/common-bottom-payment'
import { loadBottomPayment } from '@/grocery/base/payment-bar/load-bottom-payment'
import { showSnackBar } from '@/grocery/base/ui/show-snack-bar'
import { useRoute } from '@/platform/navigation/use-route'
import { useBloc, useBlocListener, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import { CampaignAppBarView } from './campaign-app-bar-view'
import { CampaignBloc } from './campaign-bloc'
import { CampaignProducts } from './campaign-products'
import { CampaignTabs } from './campaign-tabs'

/** The products of a campaign or a collection; behind them the store's feed goes on. */
export default function CampaignPage(args: ArgumentsOf<'ogCollection'>) {
  const { sourcePageId = '', urlParams } = args
  const campaign = useOwnBloc(() => new CampaignBloc(args))
  const { title, metaData, tabs, pageId } = useBloc(campaign)
  // Nothing sets it back to false, so the bar stays through later loads once it has been shown.
  const [isBarShown, setBarShown] = useState(false)
  const { isToHome, ...wayBack } = useWayHome(args)
  const route = useRoute()

  // `verify` and `changeStation` need each other. Naming `changeStation` above its declaration
  // works because it is read only when `verify` is called, after the render has passed both.
  const verify = () => verifyStation({ route, onChangeStationSuccess: changeStation })
  const changeStation = () => {
    // The new station is verified in its turn; the round ends when a check brings no further
    // change.
    if (isToHome) void verify()
    void campaign.listing.load()
    showSnackBar({ type: 'success', message: 'Đổi điểm nhận hàng thành công.', bottomPadding: 58 })
  }
  // An effect event sees the values of the latest render without being a dependency, so the effect
  // below can run at mount alone.
  const start = useEffectEvent(() => {
    void campaign.listing.load()
    if (isToHome) void verify()
  })
  useEffect(() => start(), [])
  useSignal(pubSub.syncDataAfterLoggedIn, () => {
    void campaign.refresh({ isRefresh: true })
    loadBottomPayment()
  })
  // The feed has something to buy even where the campaign hasn't.
  useBlocListener(campaign.listing, (state) => {
    // A failure without `errorInfo`, such as a lost connection, leaves the bar as it is.
    if (state.kind === 'FeedListingLoadSuccess' || ('errorInfo' in state && state.errorInfo))
      setBarShown(true)
  })

  return (
    <div className="relative flex size-full flex-col bg-white">
      <CampaignAppBarView {...{ title, metaData, pageId }} {...wayBack} />
      {tabs.length > 0 && <CampaignTabs tabs={tabs} onSelected={(index) => campaign.selectTab(index)} />}
      <div className="min-h-0 grow">
        <ListScroller onRefresh={async () => void campaign.refresh()}>
          {(onScrollToTopVisibilityChanged) => (
            <CampaignProducts {...{ campaign, sourcePageId, onScrollToTopVisibilityChanged }} />
          )}
        </ListScroller>
      </div>
      <CommonBottomPayment isVisible={isBarShown} pageId={pageId} urlParams={urlParams} />
    </div>
  )
}
