import { useEffect } from 'react'
import { RefreshIndicator } from '@/common/ui/scroll/refresh-indicator'
import { Scroller } from '@/common/ui/scroll/scroller'
import { pushAndRemoveUtilPage } from '@/grocery/core/og-router'
import type { ArgumentsOf } from '@/grocery/core/page-types'
import { showActionDialog } from '@/grocery/shared/dialogs/show-action-dialog'
import { WidgetEconomySteps } from '@/grocery/shared/economy-steps/widget-economy-steps'
import { OGAppBar } from '@/grocery/shared/kit/og-app-bar'
import { WidgetOGSpinner } from '@/grocery/shared/kit/og-spinner'
import { WidgetOGError } from '@/grocery/shared/kit/widget-empty'
import { WidgetOGSnackBar } from '@/grocery/shared/kit/widget-og-snack-bar'
import { useBloc, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import type { EconomyPackDetailEntity } from '../economy-pack-detail-entity'
import { buyPack } from './buy-pack'
import { EconomyPackDetailBloc } from './economy-pack-detail-bloc'
import { WidgetEconomyPackBottomBar } from './widget-economy-pack-bottom-bar'
import { WidgetEconomyPackConditionsOfUse } from './widget-economy-pack-conditions-of-use'
import { WidgetEconomyPackHeaderCard } from './widget-economy-pack-header-card'
import { WidgetEconomyPackOrderInfo } from './widget-economy-pack-order-info'
import { WidgetEconomyPackProductList } from './widget-economy-pack-product-list'
import { WidgetEconomyPackReceivingInfo } from './widget-economy-pack-receiving-info'
import { WidgetEconomyPackReceivingIntro } from './widget-economy-pack-receiving-intro'

/** One saving pack: the way to buy it, or what its buyer still receives. */
export default function EconomyPackDetailPage(args: ArgumentsOf<'ogEconomyPackDetail'>) {
  const bloc = useOwnBloc(() => new EconomyPackDetailBloc(args))
  useEffect(() => void bloc.load(), [bloc])
  useSignal(bloc.loaded, ({ stopSellingPopup }) => {
    if (stopSellingPopup.isShow) void showStopSelling(stopSellingPopup)
  })
  const { pack, isFailed, isBusy } = useBloc(bloc)
  return (
    <main className="flex size-full flex-col bg-white">
      <OGAppBar title="Chi tiết gói" showBottomBorder={!pack?.steps.length} />
      <div className="relative isolate flex min-h-0 grow flex-col">
        {isFailed && <WidgetOGError onRetry={() => void bloc.load()} />}
        {pack && (
          <>
            {pack.steps.length > 0 && <WidgetEconomySteps steps={pack.steps} />}
            <div className="relative min-h-0 grow">
              <Scroller>
                {/* The page's own spinner shows the rest. */}
                <RefreshIndicator onRefresh={async () => void bloc.load()} />
                <WidgetEconomyPackHeaderCard pack={pack} />
                {pack.nextDeliveryInfo ? (
                  <WidgetEconomyPackReceivingInfo bloc={bloc} next={pack.nextDeliveryInfo} />
                ) : (
                  <WidgetEconomyPackReceivingIntro pack={pack} />
                )}
                {pack.orderInfo && <WidgetEconomyPackOrderInfo order={pack.orderInfo} />}
                {pack.products.length > 0 && <WidgetEconomyPackProductList products={pack.products} />}
                {pack.conditionOfUses && <WidgetEconomyPackConditionsOfUse html={pack.conditionOfUses} />}
              </Scroller>
              <WidgetEconomyPDSnackBar bloc={bloc} />
            </div>
            {!pack.nextDeliveryInfo && (
              <WidgetEconomyPackBottomBar pack={pack} onTap={() => void buyPack(bloc, pack)} />
            )}
          </>
        )}
        {isBusy && (
          <div className="absolute inset-0 z-3">
            <WidgetOGSpinner />
          </div>
        )}
      </div>
    </main>
  )
}

/** Only the home is left then. */
async function showStopSelling(popup: EconomyPackDetailEntity['stopSellingPopup']): Promise<void> {
  const { title, description, buttonText } = popup
  const answer = await showActionDialog({
    title,
    message: description,
    labelPositive: buttonText,
    buttonRowStyle: 'expanded',
    barrierDismissible: false,
  })
  if (answer) void pushAndRemoveUtilPage('ogHomeV2')
}

function WidgetEconomyPDSnackBar({ bloc }: { bloc: EconomyPackDetailBloc }) {
  const state = useBloc(bloc.snackBar)
  if (state.kind === 'StationSnackBarHideState') return null
  return (
    <div className="absolute inset-x-16 bottom-16 z-2">
      <WidgetOGSnackBar type="info" snackBarStyle="dark" message={state.notice.message} />
    </div>
  )
}
