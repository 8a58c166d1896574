/*
 * Puts the sale page together around one `FlashSaleLandingBloc`. The bloc's state picks the body:
 * shimmer, failure, server message or slots. Its signals open dialogs, and the page answers them
 * with further loads. One `ScrollController` links the slots with the app bar, whose colours
 * follow it.
 */
import { useEffect, useState } from 'react'
import { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { pubSub } from '@/grocery/base/core/pub-sub'
import { useLeaving } from '@/grocery/base/core/use-leaving'
import { showOGDialog } from '@/grocery/base/dialogs/show-og-dialog'
import { verifyStation } from '@/grocery/base/dialogs/verify-station'
import type { ArgumentsOf } from '@/grocery/base/grocery-pages'
import { CommonBottomPayment } from '@/grocery/base/payment-bar/common-bottom-payment'
import { LoadingFailed } from '@/grocery/base/ui/nothing-found'
import { NoticeBar } from '@/grocery/base/ui/notice-bar'
import { readBool, readText } from '@/platform/json/readers'
import { useNavigator, useRoute } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import { placeOf } from './flash-sale'
import { FlashSaleAppBar } from './flash-sale-app-bar'
import { FlashSaleErrorInfo } from './flash-sale-error-info'
import { FlashSaleLandingBloc } from './flash-sale-landing-bloc'
import { FlashSaleLandingPageShimmer } from './flash-sale-landing-page-shimmer'
import { FlashSaleEndPopup, FlashSaleNotice } from './flash-sale-popups'
import { FlashSaleSlots } from './flash-sale-slots'

/** Goods that are cheap for some hours, by their time slots and categories. */
export default function FlashSaleLandingPage({ parameters = {} }: ArgumentsOf<'ogFlashSaleLandingPage'>) {
  // Made by the page itself, so a sale opened above another one has its own state and lists.
  const sale = useOwnBloc(() => new FlashSaleLandingBloc(parameters))
  // Created in the initializer so that renders keep the same controller.
  const [scroll] = useState(() => new ScrollController())
  const state = useBloc(sale)
  const route = useRoute()
  const navigator = useNavigator()
  const isFromDeeplink = readBool(parameters.is_from_deeplink)
  const leave = useLeaving(() => isFromDeeplink)

  // A buyer from a deep link also has the station checked, and a change loads the sale again. The
  // two loads may overlap: the bloc drops each answer that is not to its latest request.
  useEffect(() => {
    void sale.load()
    if (isFromDeeplink) void verifyStation({ route, onChangeStationSuccess: () => void sale.load() })
  }, [sale, route, isFromDeeplink])
  // Silent, so the present sale stays on screen until the new one arrives.
  useSignal(pubSub.syncDataAfterLoggedIn, () => void sale.load({ isSilent: true }))
  useSignal(sale.errorTold, (errorInfo) => {
    void showOGDialog(<FlashSaleNotice errorInfo={errorInfo} />, {
      ...{ isDismissible: false, label: errorInfo.title },
    })
  })
  // The reload waits for the dialog, so the slots don't change beneath it. If the texts are
  // missing or another page is on top, an expired slot reloads at once. A shared slot that is gone
  // has `isExpired` false and reloads nothing.
  useSignal(sale.slotOver, async ({ popUp, isExpired }) => {
    const { title, description } = popUp
    if (title && description && navigator.isTop(route))
      await showOGDialog(<FlashSaleEndPopup popUp={popUp} />, { isDismissible: false, label: title })
    if (isExpired) void sale.load({ isSilent: true })
  })

  // Undefined without a loaded sale, which also takes the share icon away. Further down,
  // `revision` as the key mounts the slots afresh after each successful load, so they don't keep
  // state from the old controllers.
  const data = state.kind === 'FlashSaleDataLoadSuccess' ? state.data : undefined
  return (
    <div className="relative flex size-full flex-col bg-white">
      <div className="absolute inset-x-0 top-0 h-[calc(132px+env(safe-area-inset-top))] bg-linear-to-br from-brand to-warning" />
      <FlashSaleAppBar
        title={data?.title}
        canShare={data !== undefined && data.slots.length > 0}
        getMetaData={sale.getMetaData}
        scroll={scroll}
        onBack={leave}
      />
      <div className="relative min-h-0 grow">
        {state.kind === 'FlashSaleDataLoadInProgress' && <FlashSaleLandingPageShimmer />}
        {state.kind === 'FlashSaleDataLoadFail' && <LoadFail onRetry={() => void sale.load()} />}
        {state.kind === 'FlashSaleDataLoadSuccess' &&
          (placeOf(state.data.errorInfo) === 'page' ? (
            <FlashSaleErrorInfo errorInfo={state.data.errorInfo} />
          ) : (
            <FlashSaleSlots key={state.revision} sale={sale} state={state} scroll={scroll} />
          ))}
        <FlashSaleSnackBar sale={sale} />
      </div>
      <CommonBottomPayment pageId={readText(parameters.page_id)} />
    </div>
  )
}

/**
 * Retrying is not silent: the shimmer comes back while the sale loads.
 */
const LoadFail = ({ onRetry }: { onRetry: () => void }) => (
  <div className="size-full overflow-y-auto bg-white">
    <LoadingFailed image="img_chi1" onRetry={onRetry} />
  </div>
)

/**
 * Stands beside the state's branches, so a reload doesn't remove it. The bloc clears the reminder
 * after three seconds, or sooner when the buyer closes it.
 */
function FlashSaleSnackBar({ sale }: { sale: FlashSaleLandingBloc }) {
  const reminder = useBloc(sale.snackBar)
  return (
    reminder && (
      <div className="absolute inset-x-16 bottom-16 z-2">
        <NoticeBar
          type="info"
          snackBarStyle="dark"
          title={reminder.title}
          message={reminder.remindMessage}
          onClose={() => sale.hideSnackBar()}
        />
      </div>
    )
  )
}
