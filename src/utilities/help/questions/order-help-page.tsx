/*
 * Shows the questions of one service for a given order, with a way to the request form at the
 * foot. The articles are fetched by the order's category when the page mounts, and the page turns
 * from spinner to error, empty notice or list as the answer comes. The order card runs a fetch of
 * its own, so its failure doesn't touch the list. The order is passed on to both the articles and
 * the request form.
 */
import { useEffect } from 'react'
import { BottomButton } from '@/common/ui/kit/bottom-button'
import { ImageEx } from '@/common/ui/media/image-ex'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import type { HelpOrder } from '../../base/help/support-row'
import { fetchOrder } from '../../base/orders/order-history-api'
import { OrderHistoryStatusItem } from '../../base/orders/order-history-items'
import { openPage } from '../../base/utility-pages'
import { fetchArticles } from '../help-api'
import { HelpFrame } from '../help-frame'
import { Articles } from './articles'

/** The questions about one service, below the order that the buyer comes from. */
export default function OrderHelpPage({ order }: { order: HelpOrder }) {
  const articles = useOwnBloc(() => new Fetched(() => fetchArticles(order.categoryId)))
  const { isLoading, answer } = useBloc(articles)
  // `void` keeps the promise from being returned, as React would take a returned value for the
  // effect's cleanup.
  useEffect(() => void articles.load(), [articles])
  const { categoryName = '' } = order

  // The order of the cases matters. A missing answer and a failed one both end at the error page,
  // whose retry calls the same `load`, so `answer.value` is read from a good answer alone. With no
  // questions the notice takes the place of the order card too.
  return (
    <HelpFrame
      footer={
        <BottomButton label="Gửi yêu cầu trợ giúp" onTap={() => void openPage('requestHelp', { order })} />
      }
    >
      {isLoading ? (
        <CentredSpinner />
      ) : !answer?.ok ? (
        <ErrorLoadingPage onRetry={() => void articles.load()} />
      ) : answer.value.length === 0 ? (
        <NoQuestions />
      ) : (
        <div className="p-16">
          {order.amount && <OrderCard order={order} />}
          <h2 className="mt-5 mb-14 font-bold text-16 text-ink">
            {categoryName ? `Câu hỏi thường gặp trong ${categoryName}` : 'Câu hỏi thường gặp'}
          </h2>
          <Articles articles={answer.value} order={order} />
        </div>
      )}
    </HelpFrame>
  )
}

/** The order as the buyer saw it, or as it stands now. */
function OrderCard({ order }: { order: HelpOrder }) {
  // An order without an id becomes '', which the effect below skips: nothing is fetched, and the
  // card shows what the order brought along.
  const { orderId = '' } = order
  const detail = useOwnBloc(() => new Fetched(() => fetchOrder(orderId)))
  const { answer } = useBloc(detail)
  useEffect(() => {
    if (orderId) void detail.load()
  }, [detail, orderId])
  // Undefined while the fetch runs and after it fails, so name, colours and status fall back one
  // by one to those of `order`. If the fetched order has a status but no colour, the new status is
  // shown in the old colour. Date and amount are taken from `order` in either case.
  const now = answer?.ok ? answer.value : undefined
  return (
    <section className="mb-16 flex flex-col items-center rounded-4 bg-white p-12 text-center">
      <h2 className="font-medium text-16 text-utility-ink">{now?.productName ?? order.productName}</h2>
      <p className="mt-3 text-12 text-utility-muted">Ngày giao dịch: {order.dateOrder}</p>
      <p className="my-8 font-bold text-20 text-primary">{order.amount}</p>
      <OrderHistoryStatusItem
        backgroundColor={now?.background ?? order.bgColorStatus ?? ''}
        textColor={now?.color ?? order.colorStatus ?? ''}
        status={now?.status ?? order.status}
      />
    </section>
  )
}

/**
 * The text holds a line break, which shows because of `whitespace-pre-line`.
 */
const NoQuestions = () => (
  <div className="flex size-full flex-col items-center justify-center px-32 text-center">
    <ImageEx url="assets/faq/ic_faq.png" color="var(--color-line-strong)" width={70} height={70} />
    <h2 className="mt-24 font-bold text-16 text-ink">Chưa có câu hỏi</h2>
    <p className="mt-12 whitespace-pre-line text-14 text-body leading-20">
      {'Câu hỏi đang được cập nhật. Bạn đang cần trợ giúp.\nXin vui lòng gửi yêu cầu cho chúng tôi.'}
    </p>
  </div>
)
