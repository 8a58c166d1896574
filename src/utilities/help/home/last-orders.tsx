/*
 * Shows the buyer's last orders as a row of cards that scrolls sideways. LastOrders fetches them
 * when it appears and draws nothing until there is at least one. A tap on a card turns its order
 * into a HelpOrder, which the page orderHelp takes as its argument.
 */
import { useEffect } from 'react'
import { createdAtDate, type Order } from '@/common/payment/order'
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { ImageEx } from '@/common/ui/media/image-ex'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { localTimeText } from '@/platform/format/date-texts'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import type { HelpOrder } from '../../base/help/support-row'
import { openPage } from '../../base/utility-pages'
import { fetchLastOrders } from '../help-api'

/** The orders that the buyer may want help with; nothing while they aren't known. */
export function LastOrders() {
  const orders = useOwnBloc(() => new Fetched(fetchLastOrders))
  const { answer } = useBloc(orders)
  // The void makes the effect return undefined; React would take a returned promise for a cleanup
  // function.
  useEffect(() => void orders.load(), [orders])
  // No answer yet, a failed one and one without records all end as an empty list. The whole
  // section, heading included, is then left out, and a failure shows no error here.
  const { records = [] } = answer?.ok ? answer.value : {}
  if (records.length === 0) return null
  return (
    <section>
      <h2 className="mb-12 px-16 font-bold text-16 text-ink">Giao dịch gần đây</h2>
      <ul className="flex snap-x gap-12 overflow-x-auto overscroll-x-contain scroll-px-16 px-16 [scrollbar-width:none] [&::-webkit-scrollbar]:hidden">
        {records.map((order, place) => (
          <li key={order.id ?? place} className="w-[calc(100%-74px)] shrink-0 snap-start">
            <LastOrder order={order} />
          </li>
        ))}
      </ul>
    </section>
  )
}

const LastOrder = ({ order }: { order: Order }) => (
  <BouncingButton
    scaleFactor={0.9}
    onPressed={() => void openPage('orderHelp', { order: helpOrderOf(order) })}
    className="flex h-115 w-full flex-col gap-8 rounded-8 bg-white p-12 text-left"
  >
    <span className="flex w-full items-center gap-8">
      <ImageEx url={order.icon} width={18} height={18} />
      <b className="truncate font-bold text-ink">{order.productName}</b>
    </span>
    <span className="text-12 text-muted">Ngày giao dịch: {localTimeText(createdAtDate(order))}</span>
    <span className="mt-auto flex w-full items-center justify-between gap-8">
      <span className="truncate" style={{ color: hexToColor(order.color, 'inherit') }}>
        {order.status}
      </span>
      <span className="shrink-0 rounded-4 bg-brand px-8 py-6 font-bold text-12 text-white">
        Yêu cầu hỗ trợ
      </span>
    </span>
  </BouncingButton>
)

/**
 * Carries the order over under the names that the help pages use: color becomes colorStatus,
 * background bgColorStatus. An order without a category gets the categoryId '', the same value
 * that the link for faq_industry passes when no service is known. The date leaves as finished
 * text, made just as on the card, so both read alike.
 */
const helpOrderOf = (order: Order): HelpOrder => ({
  categoryId: order.category ?? '',
  categoryName: order.categoryName,
  productName: order.productName,
  dateOrder: localTimeText(createdAtDate(order)),
  amount: order.amount,
  status: order.status,
  colorStatus: order.color,
  bgColorStatus: order.background,
  orderId: order.id,
  paymentId: order.paymentId,
  serviceId: order.serviceId,
})
