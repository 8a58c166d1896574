import { ActionArrow } from '@/common/ui/kit/action-arrow'
import { localTimeText } from '@/platform/format/date-texts'
import type { OrderHistoryDetail } from '../orders/order-history-detail'
import { openPage } from '../utility-pages'

/** The order that the buyer wants help with, as the help centre shows it. */
export interface HelpOrder {
  categoryId: string
  categoryName?: string | undefined
  productName?: string | undefined
  /** "31/12/2024 09:30" */
  dateOrder?: string | undefined
  /** "250.000đ" */
  amount?: string | undefined
  status?: string | undefined
  colorStatus?: string | undefined
  bgColorStatus?: string | undefined
  orderId?: string | undefined
  paymentId?: string | undefined
  serviceId?: string | undefined
}

/** The same of an order in the history. */
export const helpOrderOf = (order: OrderHistoryDetail): HelpOrder => ({
  categoryId: order.category ?? '',
  categoryName: order.categoryName,
  productName: order.productName,
  dateOrder: order.createdAt && localTimeText(order.createdAt),
  amount: order.amount,
  status: order.status,
  colorStatus: order.color,
  bgColorStatus: order.background,
  orderId: order.id,
  serviceId: order.serviceId,
  paymentId: order.paymentId,
})

declare module '../utility-pages' {
  interface Pages {
    /** The help centre's questions about the service of an order. */
    orderHelp: { arguments: { order: HelpOrder }; result: undefined }
  }
}

/** Leads from an order to the help centre. */
export const SupportRow = ({ order }: { order: HelpOrder }) => (
  <button
    type="button"
    onClick={() => void openPage('orderHelp', { order })}
    className="flex w-full items-center justify-between bg-white p-16 text-14 text-utility-ink"
  >
    Liên hệ hỗ trợ
    <ActionArrow size={18} />
  </button>
)
