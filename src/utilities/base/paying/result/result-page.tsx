import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react'
import { haveBuyMoreButton } from '@/common/payment/payment-body'
import { userBloc } from '@/common/session/user-bloc'
import { showBilvoDialog } from '@/common/ui/dialog/show-bilvo-dialog'
import { CircularLoading } from '@/common/ui/kit/circular-loading'
import { ImageEx } from '@/common/ui/media/image-ex'
import { Scroller } from '@/common/ui/scroll/scroller'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { useIsActive, useRoute } from '@/platform/navigation/use-route'
import { ok } from '@/platform/result/result'
import { setting } from '@/platform/settings/setting'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import type { Service } from '../../frame/services'
import type { OrderDetail } from '../../orders/order-detail'
import { refreshHomeWidget } from '../../refresh-home-widget'
import { noteTold, settleOrder } from '../open-orders'
import { homeOf, loadService, type PaidOrder } from '../paid-order'
import { trackOrder } from '../track-payment'
import { offerGifts } from './offer-gifts'
import { OrderResult } from './order-result'
import { ResultBody } from './result-body'
import { buyAgain, leaveResult, openOrderLink } from './result-links'

/** What has become of an order, followed as long as the server knows more to come. */
export default function ResultPage({ order: paid }: { order: PaidOrder }) {
  const { categoryId } = paid
  const result = useOwnBloc(() => new OrderResult(paid))
  const { status, order } = useBloc(result)
  const service = useService(categoryId)
  useLeaving(result, paid.orderId)

  // Not before: a module that the phone loads anew meanwhile has to tell them.
  const isKnown = order !== undefined
  useEffect(() => {
    if (isKnown) noteTold(paid.orderId)
  }, [isKnown, paid.orderId])
  useEffect(() => {
    refreshHomeWidget()
    result.load()
  }, [result])
  useSignal(result.statusChanged, (changed) => {
    refreshHomeWidget()
    trackOrder(paid, changed)
  })
  useStatus(service, order)
  useFinalMessage(order, categoryId)
  useGifts(order?.showBottomSheet ? (order.id ?? paid.orderId) : undefined)

  const home = { label: 'Tiện ích', onTap: () => void leaveResult() }
  if (status === 'failed') {
    return (
      <Frame buttons={[home]}>
        <h1 className="pt-[calc(16px+env(safe-area-inset-top))] text-center font-bold text-16">Thông báo</h1>
        <div className="grow">
          <ErrorLoadingPage
            message={'Chưa tải được kết quả đơn hàng.\nXin vui lòng thử lại'}
            onRetry={() => result.load()}
          />
        </div>
      </Frame>
    )
  }
  if (!order) {
    return (
      <Frame buttons={[home]}>
        <div className="bg-white pt-[env(safe-area-inset-top)]">
          <ImageEx url={waitingBanner} className="mb-12 aspect-5/2 w-full" />
          <Waiting />
        </div>
      </Frame>
    )
  }

  const { placeAgain = () => homeOf(categoryId) } = service ?? {}
  const place = placeAgain === false ? undefined : placeAgain(order)
  const labels = service?.againLabels ?? { more: 'Mua thêm', again: 'Mua lại' }
  const label = haveBuyMoreButton({ amount: 0, orderDetail: order }) ? labels.more : labels.again
  return (
    <Frame buttons={place ? [home, { label, onTap: () => void buyAgain(paid, place) }] : [home]}>
      <ResultBody
        paid={paid}
        order={order}
        service={service}
        waiting={<Waiting />}
        onLink={(link) => void openOrderLink(link, categoryId)}
      />
    </Frame>
  )
}

const waitingBanner = setting('pictures.paymentWaiting', 'assets/payment/waiting_banner.png')

/** The service may have to be loaded first, as after a new start of the module. */
function useService(categoryId: string): Service | undefined {
  const service = useOwnBloc(() => new Fetched(async () => ok(await loadService(categoryId))))
  const { answer } = useBloc(service)
  useEffect(() => void service.load(), [service])
  return answer?.ok ? answer.value : undefined
}

/** Tells the service each status once. */
function useStatus(service: Service | undefined, order: OrderDetail | undefined): void {
  const tell = useEffectEvent(() => order && service?.onStatus?.(order))
  const status = order && (order.status ?? '')
  useEffect(() => {
    if (service && status !== undefined) tell()
  }, [service, status])
}

/** A buyer who leaves has another balance than before, and knows how the order has ended, if anybody does. */
function useLeaving(result: OrderResult, id: string): void {
  const { answer: left } = useRoute()
  useEffect(() => {
    void left.then(() => {
      // Until then, a module that the phone loads anew may offer the same order once more.
      if (result.isOver) settleOrder({ id })
      else noteTold(id)
      void userBloc.refresh()
    })
  }, [left, result, id])
}

/** Offers the gifts of an order once, and not over another page or a message. */
function useGifts(orderId: string | undefined): void {
  const isActive = useIsActive()
  const isOffered = useRef(false)
  useEffect(() => {
    if (!orderId || !isActive || isOffered.current) return
    const page = {
      isLeft: false,
      leave: leaveResult,
      onOffer: () => {
        isOffered.current = true
      },
    }
    void offerGifts(orderId, page)
    return () => {
      page.isLeft = true
    }
  }, [orderId, isActive])
}

/** What the server says of an order that it gives no more news of. */
function useFinalMessage(order: OrderDetail | undefined, categoryId: string): void {
  const message = order?.maxReloadCount === 0 ? order.messagePopup : undefined
  const show = useEffectEvent((content: string) => {
    const toOrder = () => void openOrderLink(order?.deeplinkOrderDetail ?? '', categoryId)
    const toHome = () => void leaveResult()
    const isGood = order?.status === 'success'
    void showBilvoDialog({
      title: 'Xin lỗi!',
      content,
      leftButtonBuilder: isGood
        ? { buttonText: 'Tiếp tục chờ', onClick: toOrder }
        : { buttonText: 'Đóng', onClick: toHome },
      rightButtonBuilder: isGood
        ? { buttonText: 'Đồng ý', onClick: toHome }
        : { buttonText: 'Xem thông tin', onClick: toOrder },
    })
  })
  useEffect(() => {
    if (message) show(message)
  }, [message])
}

const Waiting = () => (
  <div role="status" className="flex flex-col items-center gap-10 py-15">
    <p className="font-bold text-16 text-body">Vui lòng chờ trong giây lát</p>
    <CircularLoading size={40} />
  </div>
)

interface FrameProps {
  children: ReactNode
  /** The last one stands out. */
  buttons: readonly { label: string; onTap: () => void }[]
}

const Frame = ({ children, buttons }: FrameProps) => (
  <div className="flex size-full flex-col bg-line">
    <Scroller className="flex min-h-0 grow flex-col">{children}</Scroller>
    <footer className="flex gap-12 bg-white px-12 pt-8 pb-[max(16px,env(safe-area-inset-bottom))]">
      {buttons.map(({ label, onTap }, place) => (
        <button
          key={label}
          type="button"
          onClick={onTap}
          className={`min-w-0 flex-1 truncate rounded-4 px-6 py-16 font-bold text-14 ${place === buttons.length - 1 ? 'bg-brand text-white' : 'bg-line text-body'}`}
        >
          {label}
        </button>
      ))}
    </footer>
  </div>
)
