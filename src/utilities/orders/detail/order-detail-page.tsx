/*
 * Fetches one order by its id for a linked buyer and shows a spinner, an error page with a retry,
 * a general page, or the ticket of the order's service. Order holds the answer in a Fetched bloc
 * on which two effects depend: one starts the load, the other hands a successful order to
 * settleOrder. Frame puts the banner and scroller around all of these but the ticket, which is
 * rendered without them.
 */
import { type ReactNode, useEffect } from 'react'
import { goodsFailureText } from '@/common/services/goods-client'
import { LinkedBuyerPage } from '@/common/session/linked-buyer-page'
import { BackButton } from '@/common/ui/frame/back-button'
import { BannerPage } from '@/common/ui/frame/banner-page'
import { MediumButton } from '@/common/ui/kit/buttons'
import { ImageEx } from '@/common/ui/media/image-ex'
import { Scroller } from '@/common/ui/scroll/scroller'
import { EmptyContent, EmptyState, EmptyTitle } from '@/common/ui/state/empty-state'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { ErrorBoundary } from '@/platform/report/error-boundary'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { backTo } from '../../base/frame/back-to'
import type { OrderHistoryDetail } from '../../base/orders/order-history-detail'
import { settleOrder } from '../../base/paying/open-orders'
import { OrderBody } from './order-body'
import { fetchShownOrder } from './shown-order'

const title = 'Chi tiết đơn hàng'

/** Of any other, the service may not have heard yet that it is paid. */
const ended: readonly unknown[] = ['ORDERSUCCESS', 'PAYMENTREFUND']

/** An order of any service: the service's own ticket, or what all orders have in common. */
export default function OrderDetailPage({ orderId }: { orderId: string }) {
  return (
    <LinkedBuyerPage title={title}>
      <Order orderId={orderId} />
    </LinkedBuyerPage>
  )
}

function Order({ orderId }: { orderId: string }) {
  const shown = useOwnBloc(() => new Fetched(() => fetchShownOrder(orderId)))
  const { isLoading, answer } = useBloc(shown)
  useEffect(() => void shown.load(), [shown])
  // A failed answer leaves nothing to settle. A faulty order does count here, because
  // fetchShownOrder answers ok for it too.
  const seen = answer?.ok ? answer.value.order : undefined
  useEffect(() => {
    if (!seen) return
    const { category: categoryId, createdAt, orderStatus } = seen
    // An order without a status may be paid as well, since undefined isn't in the list:
    // 'INPROGRESS' gives true, 'ORDERSUCCESS' false.
    const mayBePaid = !ended.includes(orderStatus)
    settleOrder({ id: orderId, categoryId, madeAt: createdAt?.epoch, mayBePaid })
  }, [seen, orderId])

  // The error needs an answer and no load under way, so a retry after a failure brings the spinner
  // back.
  if (!answer?.ok) {
    return (
      <Frame>
        {answer && !isLoading ? (
          <ErrorLoadingPage message={goodsFailureText(answer.failure)} onRetry={() => void shown.load()} />
        ) : (
          <CentredSpinner />
        )}
      </Frame>
    )
  }
  const { order, isFaulty, ticket } = answer.value
  // Made before the choice below because it has two uses: the page of an order without a ticket,
  // and the fallback for a ticket that throws while it renders. ticketOf can only catch what is
  // thrown while the ticket is being made.
  const general = <Frame>{isFaulty ? <FaultyOrder order={order} /> : <OrderBody order={order} />}</Frame>
  return ticket ? <ErrorBoundary fallback={general}>{ticket}</ErrorBoundary> : general
}

const Frame = ({ children }: { children: ReactNode }) => (
  <BannerPage title={title} leading={<BackButton />}>
    <Scroller className="bg-line">{children}</Scroller>
  </BannerPage>
)

/**
 * Here `title` is the order's own and hides the page title of the module. Empty texts are replaced
 * like missing ones.
 */
const FaultyOrder = ({ order: { icon, title, subTitle } }: { order: OrderHistoryDetail }) => (
  <EmptyState
    isCentered
    image={
      <ImageEx url={icon || 'assets/order_history/icon_24_clipboard_delete.svg'} width={60} height={60} />
    }
    title={<EmptyTitle>{title || failed}</EmptyTitle>}
    content={<EmptyContent>{subTitle || failed}</EmptyContent>}
    action={<MediumButton label="Danh sách đơn hàng" onTap={() => void backTo('don-hang-tien-ich')} />}
  />
)

const failed = 'Đã có lỗi xảy ra. Bạn vui lòng thử lại!'
