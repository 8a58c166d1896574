/*
 * Shows the detail page of one pack and runs the dialogs that its bloc asks for. The page makes
 * its own EconomyPackDetailBloc from the route arguments, starts the load, and draws from the
 * state that useBloc gives back. Two signals run beside that state: one after a load, which may
 * close the sale, and one that puts a question and waits for the buyer's answer. Whether
 * nextDeliveryInfo is present decides between the buying view and the receiving view.
 */
import { useEffect } from 'react'
import { RefreshIndicator } from '@/common/ui/scroll/refresh-indicator'
import { Scroller } from '@/common/ui/scroll/scroller'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { showActionDialog } from '@/grocery/base/dialogs/show-action-dialog'
import { showEndPromotionDialog } from '@/grocery/base/dialogs/show-end-promotion-dialog'
import { EconomySteps } from '@/grocery/base/economy-steps/economy-steps'
import { type ArgumentsOf, openPageAlone } from '@/grocery/base/grocery-pages'
import { LoadingFailed } from '@/grocery/base/ui/nothing-found'
import { NoticeBar } from '@/grocery/base/ui/notice-bar'
import { PageBar } from '@/grocery/base/ui/page-bar'
import { useBloc, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import type { EconomyPackDetail } from '../economy-pack-detail'
import { buyPack } from './buy-pack'
import { EconomyPackBottomBar } from './economy-pack-bottom-bar'
import { EconomyPackConditionsOfUse } from './economy-pack-conditions-of-use'
import { EconomyPackDetailBloc } from './economy-pack-detail-bloc'
import { EconomyPackHeaderCard } from './economy-pack-header-card'
import { EconomyPackOrderInfo } from './economy-pack-order-info'
import { EconomyPackProductList } from './economy-pack-product-list'
import { EconomyPackReceivingInfo } from './economy-pack-receiving-info'
import { EconomyPackReceivingIntro } from './economy-pack-receiving-intro'

/** One saving pack: the way to buy it, or what its buyer still receives. */
export default function EconomyPackDetailPage(args: ArgumentsOf<'ogEconomyPackDetail'>) {
  const bloc = useOwnBloc(() => new EconomyPackDetailBloc(args))
  // The void matters: React takes what an effect returns for its cleanup, and a promise is no
  // cleanup function.
  useEffect(() => void bloc.load(), [bloc])
  useSignal(bloc.loaded, ({ stopSellingPopup }) => {
    if (stopSellingPopup.isShow) void showStopSelling(stopSellingPopup)
  })
  // Only the answer 'confirm_change_station' runs confirm; any other, a dismissal included, leaves
  // things as they are.
  useSignal(bloc.asked, async ({ question, confirm }) => {
    if ((await showEndPromotionDialog(question)) === 'confirm_change_station') await confirm()
  })
  const { pack, isFailed, isBusy } = useBloc(bloc)
  // The blocks don't exclude one another: while isBusy is set, the spinner lies over a pack that
  // is already drawn, and over the snack bar too (z-3 against z-2). The page bar has a bottom
  // border without a pack or with 0 steps, and loses it as soon as there is 1 step.
  return (
    <main className="flex size-full flex-col bg-white">
      <PageBar title="Chi tiết gói" showBottomBorder={!pack?.steps.length} />
      <div className="relative isolate flex min-h-0 grow flex-col">
        {isFailed && <LoadingFailed onRetry={() => void bloc.load()} />}
        {pack && (
          <>
            {pack.steps.length > 0 && <EconomySteps steps={pack.steps} />}
            <div className="relative min-h-0 grow">
              <Scroller>
                {/* The page's own spinner shows the rest. */}
                <RefreshIndicator onRefresh={async () => void bloc.load()} />
                <EconomyPackHeaderCard pack={pack} />
                {pack.nextDeliveryInfo ? (
                  <EconomyPackReceivingInfo bloc={bloc} next={pack.nextDeliveryInfo} />
                ) : (
                  <EconomyPackReceivingIntro pack={pack} />
                )}
                {pack.orderInfo && <EconomyPackOrderInfo order={pack.orderInfo} />}
                {pack.products.length > 0 && <EconomyPackProductList products={pack.products} />}
                {pack.conditionOfUses && <EconomyPackConditionsOfUse html={pack.conditionOfUses} />}
              </Scroller>
              <EconomyPDSnackBar bloc={bloc} />
            </div>
            {!pack.nextDeliveryInfo && (
              <EconomyPackBottomBar pack={pack} onTap={() => void buyPack(bloc, pack)} />
            )}
          </>
        )}
        {isBusy && (
          <div className="absolute inset-0 z-3">
            <CentredSpinner />
          </div>
        )}
      </div>
    </main>
  )
}

/** Only the home is left then. */
async function showStopSelling(popup: EconomyPackDetail['stopSellingPopup']): Promise<void> {
  const { title, description, buttonText } = popup
  const answer = await showActionDialog({
    title,
    message: description,
    labelPositive: buttonText,
    buttonRowStyle: 'expanded',
    barrierDismissible: false,
  })
  // A falsy answer leaves the buyer on this page.
  if (answer) void openPageAlone('ogHomeV2')
}

function EconomyPDSnackBar({ bloc }: { bloc: EconomyPackDetailBloc }) {
  const state = useBloc(bloc.snackBar)
  // This check also narrows the type: notice can be read below only once the hidden state is ruled
  // out.
  if (state.kind === 'StationSnackBarHideState') return null
  // Placed absolutely, so a notice covers the end of the scrolled content instead of pushing it
  // up.
  return (
    <div className="absolute inset-x-16 bottom-16 z-2">
      <NoticeBar type="info" snackBarStyle="dark" message={state.notice.message} />
    </div>
  )
}
