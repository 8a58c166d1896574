/*
 * Shows the florist's site in a web view until it goes to a payment address, then takes the order
 * in that address to the confirm page. Such addresses match invalidUrlRegex, so they come to
 * follow as aborted loads; orderIn reads the order, and pay loads the shop and confirms. Having an
 * order is what swaps FloristSite for OrderUnderway. Nothing here clears it again, so a retry
 * works on the same order.
 */
import { useState } from 'react'
import { goodsFailureText } from '@/common/services/goods-client'
import { showBilvoDialog } from '@/common/ui/dialog/show-bilvo-dialog'
import { AppBar } from '@/common/ui/frame/app-bar'
import { BackButton, useBackOrExit } from '@/common/ui/frame/back-button'
import { LoadingIndicator } from '@/common/ui/kit/loading-indicators'
import { Icon } from '@/common/ui/media/icon'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { type WebViewStateChanged, WebviewPlugin } from '@/platform/device/webview-plugin'
import { WebviewScaffold } from '@/platform/device/webview-scaffold'
import { useBackHandler, useRoute } from '@/platform/navigation/use-route'
import { ok } from '@/platform/result/result'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { confirm } from '../base/frame/checkout'
import { flowerCheckout } from './flower-checkout'
import { type FlowerOrder, isPaymentStep, orderIn, paymentStep } from './flower-order'
import { type FlowerShop, loadFlowerShop } from './flower-shop'
import { ShopVisit } from './shop-visit'

interface FlowerShopPageProps {
  link: string
  shop?: FlowerShop
}

/** The florist's site. An order that it hands over is paid here, and the site gives way to that. */
export default function FlowerShopPage({ link, shop: known }: FlowerShopPageProps) {
  const route = useRoute()
  const [order, setOrder] = useState<FlowerOrder>()
  // A shop brought along from the flower home answers at once. Whoever comes with a link alone, as
  // from the ticket of an order, has it loaded here.
  const shop = useOwnBloc(() => new Fetched(async () => (known ? ok(known) : loadFlowerShop())))
  // The order is set before the shop loads, so the spinner takes the place of the site right away.
  // If loading fails there is nothing to confirm, and OrderUnderway shows the failure with a
  // retry.
  const pay = useOneAtATime(async (order: FlowerOrder) => {
    setOrder(order)
    const found = await shop.load()
    if (found) await confirm(flowerCheckout(order, found), { replace: route })
  })
  if (!order) return <FloristSite link={link} onOrder={pay} />
  return <OrderUnderway shop={shop} onRetry={() => pay(order)} />
}

function OrderUnderway({ shop, onRetry }: { shop: Fetched<FlowerShop>; onRetry: () => void }) {
  // A good answer keeps the spinner too: the order is then on its way to being confirmed.
  const { isLoading, answer } = useBloc(shop)
  return (
    <div className="flex size-full flex-col bg-white">
      <ShopBar />
      <div className="min-h-0 grow">
        {isLoading || !answer || answer.ok ? (
          <LoadingIndicator />
        ) : (
          <ErrorLoadingPage message={goodsFailureText(answer.failure)} onRetry={onRetry} />
        )}
      </div>
    </div>
  )
}

function FloristSite({ link, onOrder }: { link: string; onOrder: (order: FlowerOrder) => void }) {
  // Made once each through the initialiser of useState, since a new web view or visit on a later
  // render would lose where the buyer is.
  const [webView] = useState(() => new WebviewPlugin())
  const [visit] = useState(() => new ShopVisit(link))
  const close = useBackOrExit()
  // The visit decides whether there is a page to go back to, and the web view follows. The result
  // tells the caller whether the step was used up; if not, the back button of the bar closes the
  // page.
  const goBack = () => {
    const hasPage = visit.goBack()
    if (hasPage) void webView.goBack()
    return hasPage
  }
  useBackHandler(goBack)
  // Payment addresses stay out of the visit: they are never loaded, so they are no pages to go
  // back to.
  useSignal(webView.onUrlChanged, (url) => {
    if (url && !isPaymentStep(url)) visit.reach(url)
  })

  const follow = ({ state, url }: WebViewStateChanged) => {
    if (!url) return
    if (state === 'finishLoad') visit.arrive(url)
    // Loads can be aborted for other reasons as well, so the address has to match too.
    if (state !== 'abortLoad' || !isPaymentStep(url)) return
    // An address without an amount above zero gives no order. The buyer is told so and stays on
    // the site.
    const order = orderIn(url)
    if (order) onOrder(order)
    else void tellUnreadable()
  }
  return (
    <WebviewScaffold
      webView={webView}
      url={link}
      invalidUrlRegex={paymentStep}
      switches={{ supportMultipleWindows: true }}
      initialChild={<LoadingIndicator />}
      onStateChanged={follow}
      appBar={<ShopBar onBack={() => goBack() || close()} onClose={close} />}
    />
  )
}

const tellUnreadable = () =>
  showBilvoDialog({
    title: 'Chưa thể thanh toán',
    content: 'Không đọc được đơn hàng từ cửa hàng hoa. Bạn vui lòng thử lại.',
    singleButtonBuilder: { buttonText: 'Đồng ý' },
  })

/**
 * While an order is under way neither handler is passed: the back button then keeps its own
 * behaviour, and there is no close button.
 */
const ShopBar = ({ onBack, onClose }: { onBack?: () => void; onClose?: () => void }) => (
  <AppBar
    decoration="#ff6384"
    centerTitle={false}
    title="Hoa và Quà"
    leading={<BackButton {...(onBack && { onClick: onBack })} />}
    actions={
      onClose && [
        <button
          key="close"
          type="button"
          aria-label="Đóng"
          onClick={onClose}
          className="flex size-48 items-center justify-center"
        >
          <Icon name="close" />
        </button>,
      ]
    }
  />
)
