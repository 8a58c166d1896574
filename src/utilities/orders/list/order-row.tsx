/*
 * Draws one order of the history as a single button: its transaction number and status, its
 * product with time and icon, and its amount. A tap shows the address that orderLink makes of the
 * order's id. Arrows in the product name are spelt out first, so 'A → B' reads 'A => B'.
 */
import type { ListedOrder } from '@/common/payment/order-history'
import { ImageEx } from '@/common/ui/media/image-ex'
import { localTimeText } from '@/platform/format/date-texts'
import { router } from '@/platform/navigation/router'
import { orderLink } from '../../base/frame/addresses'
import { OrderHistoryStatusItem } from '../../base/orders/order-history-items'

/** An order of the history, which leads to its page. */
export function OrderRow({ order }: { order: ListedOrder }) {
  // The id has no default because the button is disabled without one; the empty text in the tap
  // handler only satisfies the type. An empty icon is replaced by the fallback picture just as a
  // missing one is.
  const { id, paymentId = '', productName = '', createdAt, icon, amount } = order
  // Without a status there is no badge at all; missing colours are passed to it as empty texts.
  const { status, color = '', background = '' } = order
  return (
    <button
      type="button"
      disabled={!id}
      onClick={() => void router.show(orderLink(id ?? ''))}
      className="mb-8 block w-full rounded-4 bg-white p-16 text-left text-14 text-utility-ink"
    >
      <span className="flex items-center justify-between gap-8 border-utility-line border-b pb-8">
        <b className="min-w-0 font-bold wrap-anywhere">Mã giao dịch {paymentId}</b>
        {status && <OrderHistoryStatusItem backgroundColor={background} textColor={color} status={status} />}
      </span>
      <span className="flex items-center gap-12 border-utility-line border-b py-8">
        <span className="min-w-0 grow">
          <b className="block truncate font-bold">{withPlainArrows(productName)}</b>
          <span className="mt-4 block text-utility-muted">Ngày giao dịch: {localTimeText(createdAt)}</span>
        </span>
        <ImageEx url={icon || 'assets/payment/course/none.png'} className="size-36" />
      </span>
      <span className="flex justify-between gap-8 pt-8">
        Tổng tiền thanh toán
        <b className="font-bold text-primary">{amount}</b>
      </span>
    </button>
  )
}

/** The arrows between two places, which phones draw as pictures. */
const withPlainArrows = (text: string) => text.replaceAll('→', '=>').replaceAll('↔\uFE0E', '<=>')
