import type { Order } from '@/common/payment/order'
import { logEvent } from '@/common/tracking/digital-goods/tracking-delegate'
import { BaseCardWithTitle } from '@/common/ui/kit/base-card'
import { ImageEx } from '@/common/ui/media/image-ex'
import { ScrollStrip } from '@/common/ui/scroll/scroll-strip'
import { formatCurrencyD } from '@/platform/format/money'
import { readReal } from '@/platform/json/readers'
import { router } from '@/platform/navigation/router'
import { orderHistoryLink } from '../base/frame/addresses'

interface RecentOrdersProps {
  category: string
  orders: readonly Order[]
  /** The one that is being repeated. */
  selectedId: string | undefined
  onRepeat: (order: Order) => void
}

/** What the buyer ordered last, to order it again with one tap. */
export function RecentOrders({ category, orders, selectedId, onRepeat }: RecentOrdersProps) {
  if (orders.length === 0) return null
  const showAll = () => {
    logEvent('utilities_order_history', { source: 'from_category', action: 'click' })
    void router.show(orderHistoryLink(category))
  }
  return (
    <BaseCardWithTitle
      title="Thanh toán gần đây"
      trailing={
        <button type="button" onClick={showAll} className="-m-8 p-8 text-12 text-muted">
          Xem lịch sử
        </button>
      }
    >
      <ScrollStrip label="Thanh toán gần đây" hasThumb={false} className="flex gap-8 px-12 pb-12">
        {orders.map((order, place) => (
          <li key={order.id ?? place}>
            <button
              type="button"
              aria-pressed={order.id !== undefined && order.id === selectedId}
              onClick={() => onRepeat(order)}
              className="flex h-88 w-250 items-center justify-between gap-8 rounded-4 border border-line p-12 text-left text-14 text-utility-ink aria-pressed:border-primary"
            >
              <RecentOrder category={category} order={order} />
            </button>
          </li>
        ))}
      </ScrollStrip>
    </BaseCardWithTitle>
  )
}

function RecentOrder({ category, order }: { category: string; order: Order }) {
  const { receiverName, phoneNumber, providerName, providerImage, quantities = 1, productGroup } = order
  const price = formatCurrencyD(readReal(order.pricePerItem))
  const isForPhone = category.startsWith('topup')
  const capacity = productGroup?.capacity
  return (
    <>
      <span className="flex min-w-0 flex-col gap-6">
        {isForPhone && <b className="truncate">{receiverName || 'Số ngoài danh bạ'}</b>}
        <span>{isForPhone ? phoneNumber : providerName}</span>
        <span className="text-info">
          {isForPhone ? `${price}${capacity ? ` (${capacity})` : ''}` : `${quantities}x${price}`}
        </span>
      </span>
      <ImageEx url={providerImage} className="h-48 w-80 shrink-0" />
    </>
  )
}
