import { useEffect, useEffectEvent, useState } from 'react'
import type { ArgumentsOf } from '@/grocery/core/page-types'
import { pubSub } from '@/grocery/core/pub-sub'
import { useWayHome } from '@/grocery/core/use-way-home'
import { verifyStation } from '@/grocery/shared/dialogs/verify-station'
import { showSnackBar } from '@/grocery/shared/kit/show-snack-bar'
import { ListScroller } from '@/grocery/shared/listing/list-scroller'
import { loadBottomPayment } from '@/grocery/shared/payment-bar/load-bottom-payment'
import { WidgetCommonBottomPayment } from '@/grocery/shared/payment-bar/widget-common-bottom-payment'
import { useRoute } from '@/platform/navigation/use-route'
import { useBloc, useBlocListener, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import { CampaignBloc } from './campaign-bloc'
import { CampaignProducts } from './campaign-products'
import { WidgetCampaignAppBarView } from './widget-campaign-app-bar-view'
import { WidgetCampaignTabs } from './widget-campaign-tabs'

/** The products of a campaign or a collection; behind them the store's feed goes on. */
export default function CampaignPage(args: ArgumentsOf<'ogCollection'>) {
  const { sourcePageId = '', urlParams } = args
  const campaign = useOwnBloc(() => new CampaignBloc(args))
  const { title, metaData, tabs, pageId } = useBloc(campaign)
  const [isBarShown, setBarShown] = useState(false)
  const { isToHome, ...wayBack } = useWayHome(args)
  const route = useRoute()

  const verify = () => verifyStation({ route, onChangeStationSuccess: changeStation })
  const changeStation = () => {
    if (isToHome) void verify()
    void campaign.listing.load()
    showSnackBar({ type: 'success', message: 'Đổi điểm nhận hàng thành công.', bottomPadding: 58 })
  }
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
    if (state.kind === 'FeedListingLoadSuccess' || ('errorInfo' in state && state.errorInfo))
      setBarShown(true)
  })

  return (
    <div className="relative flex size-full flex-col bg-white">
      <WidgetCampaignAppBarView {...{ title, metaData, pageId }} {...wayBack} />
      {tabs.length > 0 && (
        <WidgetCampaignTabs tabs={tabs} onSelected={(index) => campaign.selectTab(index)} />
      )}
      <div className="min-h-0 grow">
        <ListScroller onRefresh={async () => void campaign.refresh()}>
          {(onScrollToTopVisibilityChanged) => (
            <CampaignProducts {...{ campaign, sourcePageId, onScrollToTopVisibilityChanged }} />
          )}
        </ListScroller>
      </div>
      <WidgetCommonBottomPayment isVisible={isBarShown} pageId={pageId} urlParams={urlParams} />
    </div>
  )
}
