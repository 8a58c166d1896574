/*
 * Shows the order's number, its delivery time, a short form of any claim, and its products. Apart
 * from whether the product list is unfolded, it keeps no state: changing the day and going to the
 * claim are left to the parent through callbacks.
 */
import { useState } from 'react'
import { HtmlView } from '@/common/ui/media/html-view'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { copyWithNotice } from '@/grocery/base/ui/copy-with-notice'
import { MoreToggle } from '@/grocery/base/ui/more-toggle'
import { ReferenceOrder } from '../parts/reference-order'
import { ProductItem } from '../product/product-item'
import { RefundInDetail } from '../refund/refund'
import { LeadTime } from './lead-time'
import type { OrderDetail } from './order-detail'

interface OrderInfoSectionProps {
  order: OrderDetail
  /**
   * The parent decides what a tap leads to: the package's message, a list of days or a warning.
   */
  onChangeDay: () => void
  /**
   * Scrolls down to the full claim. The parent renders that block under the same `claimInfo`
   * condition, so the target is there whenever this can be tapped.
   */
  onClaimDetail: () => void
}

/** Which order it is, when it comes and what is in it. */
export function OrderInfoSection({ order, onChangeDay, onClaimDetail }: OrderInfoSectionProps) {
  const { orderNumber, messageOrderItems, claimInfo, products, referenceOrderInfo } = order
  const [isExpanded, setIsExpanded] = useState(false)
  // Folded, `slice(0, 2)` shows two products; unfolded, an end of `undefined` gives the whole
  // list. With five products three stay hidden until the toggle is tapped, and with two or fewer
  // there is no toggle.
  return (
    <section aria-label="Thông tin đơn hàng" className="bg-white pb-12">
      <div className="flex items-center gap-8 px-16 py-12">
        <p className="shrink-0 text-body">
          Mã đơn: <strong className="text-ink">{orderNumber}</strong>
        </p>
        <button
          type="button"
          aria-label="Sao chép mã đơn"
          onClick={() => void copyWithNotice(orderNumber, { duration: 5000 })}
          className="-m-12 shrink-0 p-12"
        >
          <ZVResourceImage image="icon16_copy" width={16} height={16} />
        </button>
        <HtmlView html={messageOrderItems} className="min-w-0 grow text-right" />
      </div>
      <LeadTime station={order.stationInfo} onTap={onChangeDay} />
      {claimInfo && (
        <div className="mx-16 mt-12">
          <RefundInDetail claimInfo={claimInfo} onDetail={onClaimDetail} />
        </div>
      )}
      <ul className="flex flex-col gap-12 px-16 pt-16">
        {products.slice(0, isExpanded ? undefined : 2).map((product, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the lines have no ids, and their order stays
          <li key={place}>
            <ProductItem product={product} />
          </li>
        ))}
      </ul>
      {products.length > 2 && (
        <MoreToggle isExpanded={isExpanded} onToggle={() => setIsExpanded(!isExpanded)} />
      )}
      {referenceOrderInfo.text && (
        <div className="mx-16 mt-12">
          <ReferenceOrder info={referenceOrderInfo} />
        </div>
      )}
    </section>
  )
}
