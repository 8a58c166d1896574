import { useEffect, useEffectEvent, useState } from 'react'
import {
  announceResult,
  closeCheckout,
  leaveFor,
  leaveForHome,
  showLink,
} from '@/checkout/base/checkout-channel'
import { type ArgumentsOf, openPage } from '@/checkout/base/checkout-pages'
import { ErrorPage } from '@/checkout/base/error-pages/error-page'
import { noteResult, openOrder } from '@/checkout/base/open-orders'
import { paymentsOf } from '@/checkout/base/open-payments'
import { trackOrderPage } from '@/checkout/base/order-tracking'
import { MarketplacePreferentialList } from '@/common/redeem/preferential-list'
import { trackingScreen } from '@/common/tracking/tracking-manager'
import { AppBar } from '@/common/ui/frame/app-bar'
import { BackButton } from '@/common/ui/frame/back-button'
import { WideButton } from '@/common/ui/kit/buttons'
import { HtmlView } from '@/common/ui/media/html-view'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { closing } from '@/platform/host/native-methods'
import { rootNavigator } from '@/platform/navigation/navigator'
import { useBackHandler, useRoute } from '@/platform/navigation/use-route'
import { useSignal } from '@/platform/state/use-bloc'
import { after } from '@/platform/time/timer'
import { offerNotifications } from './offer-notifications'
import { OrderHead } from './order-head'
import { fetchOrderResult, type OrderResult, offersPayment } from './order-result-api'
import { OrderedShops } from './ordered-shops'
import { TransferBox } from './transfer-box'

/** What became of an order. Only its buttons lead on. */
export default function OrderResultPage({ answer: first, ...order }: ArgumentsOf<'orderResult'>) {
  const [result, setResult] = useState<OrderResult | 'failed'>()
  useBackHandler(() => result !== undefined)
  const load = async (asked = fetchOrderResult(order)) => {
    setResult(undefined)
    const answer = await asked
    setResult(answer.ok ? answer.value : 'failed')
    if (answer.ok) track(answer.value, { action: 'view' })
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, as the page opens
  useEffect(() => {
    trackingScreen('checkout success page')
    announceResult()
    void load(first)
  }, [])
  const isShown = result !== undefined && result !== 'failed'
  const isKnown = result !== undefined
  useEffect(() => {
    if (isKnown) noteResult(order.orderNumber, 'shown')
  }, [isKnown, order.orderNumber])
  useSignal(closing, () => {
    const isPaidInVain = isShown && offersPayment(result) && paymentsOf(order.orderNumber).length > 0
    // Who leaves without knowing how it stands is asked before the same goods are ordered again.
    if (isShown && !isPaidInVain) openOrder(order.orderNumber)?.settle()
    else noteResult(order.orderNumber, 'left')
  })
  const route = useRoute()
  // Not over another payment of the order.
  const offer = useEffectEvent(() => rootNavigator.isTop(route) && void offerNotifications(route))
  useEffect(() => (isShown ? after(3000, offer) : undefined), [isShown])

  if (!result) return <LoadingResult />
  if (result === 'failed') return <FailedResult onRetry={() => load()} />
  const { payment, shops } = result
  return (
    <div className="flex size-full flex-col bg-white text-14">
      <main className="min-h-0 grow overflow-y-auto overscroll-contain pt-[env(safe-area-inset-top)]">
        <OrderHead payment={payment} />
        {payment.transfer && <TransferBox transfer={payment.transfer} />}
        <div className="h-8 bg-line" />
        <OrderedShops shops={shops} />
        <MarketplacePreferentialList hasGraySpacing />
      </main>
      <Actions result={result} />
    </div>
  )
}

/** The service may take minutes: the buyer needn't wait for it. */
function LoadingResult() {
  const [isSlow, setIsSlow] = useState(false)
  useEffect(() => after(5000, () => setIsSlow(true)), [])
  useBackHandler(() => {
    if (isSlow) void closeCheckout()
    return true
  })
  return (
    <div className="flex size-full flex-col bg-white">
      {isSlow && <AppBar leading={<BackButton onClick={closeCheckout} />} />}
      <CentredSpinner />
    </div>
  )
}

/** The order exists, whatever the network does. */
const FailedResult = ({ onRetry }: { onRetry: () => void }) => (
  <ErrorPage
    title="Có lỗi xảy ra"
    heading="Có lỗi xảy ra"
    action={
      <button
        type="button"
        onClick={onRetry}
        className="h-36 min-w-157 rounded-4 bg-primary px-12 text-14 text-white"
      >
        Thử lại
      </button>
    }
  >
    <HtmlView html={failure} />
  </ErrorPage>
)

const failure =
  '<p>Do hệ thống không lấy được thông tin người dùng, bạn vui lòng Bấm <strong>Quay về trang chủ</strong> để tiếp tục mua sắm.<br><br>Xin lỗi về sự bất tiện này.<br>Zorvo rất hân hạnh được phục vụ bạn!</p>'

/** The first action leaves the module for another place; the last one comes back here. */
function Actions({ result }: { result: OrderResult }) {
  const { actions, orderNumber } = result
  const [first, last] = [actions[0], actions.at(-1)]
  const repay = () => void openPage('repayment', { orderNumber })
  const takeFirst = ({ label, action }: OrderResult['actions'][number]) => {
    track(result, { action: 'click', buttonName: buttonNames[label] ?? 'null' })
    if (action === 'is_repayment') repay()
    else void leaveFor(action)
  }
  const takeLast = ({ label, action }: OrderResult['actions'][number]) => {
    const buttonName = label === 'Chi tiết đơn hàng' ? 'order_detail' : 'pay_again'
    track(result, { action: 'click', buttonName })
    if (action === 'is_repayment') repay()
    else void showLink(action)
  }
  return (
    <footer className="flex shrink-0 gap-8 px-16 pt-8 pb-[max(8px,env(safe-area-inset-bottom))]">
      {first && last ? (
        <>
          <WideButton style="Ghost" label={first.label} onTap={() => takeFirst(first)} />
          <WideButton label={last.label} onTap={() => takeLast(last)} />
        </>
      ) : (
        <WideButton label="Tiếp tục mua sắm" onTap={leaveForHome} />
      )}
    </footer>
  )
}

type Event = Parameters<typeof trackOrderPage>[0]

const buttonNames: Partial<Record<string, Event['buttonName']>> = {
  'Tiếp tục mua sắm': 'continue_shopping',
  'Chi tiết đơn hàng': 'order_detail',
}

const track = (
  { orderNumber, shops, tracking }: OrderResult,
  event: Pick<Event, 'action' | 'buttonName'>,
): void =>
  trackOrderPage({
    // A tap counts for an order that was placed, whatever became of its payment.
    statusName: event.action === 'click' || tracking.ecommerce.status === 'success' ? 'success' : 'fail',
    ...event,
    orderNumber,
    shopIds: shops.map(({ id }) => id),
  })
