import { useState } from 'react'
import { HtmlView } from '@/common/ui/media/html-view'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { copyText } from '@/grocery/shared/kit/copy-text'
import { MoreToggle } from '@/grocery/shared/kit/more-toggle'
import { WidgetReferenceOrder } from '../parts/widget-reference-order'
import { WidgetProductItem } from '../product/widget-product-item'
import { RefundInDetail } from '../refund/refund-widget'
import { LeadTimeWidget } from './lead-time-widget'
import type { OrderDetailEntity } from './order-detail-entity'

interface OrderInfoSectionProps {
  order: OrderDetailEntity
  onChangeDay: () => void
  onClaimDetail: () => void
}

/** Which order it is, when it comes and what is in it. */
export function OrderInfoSection({ order, onChangeDay, onClaimDetail }: OrderInfoSectionProps) {
  const { orderNumber, messageOrderItems, claimInfo, products, referenceOrderInfo } = order
  const [isExpanded, setIsExpanded] = useState(false)
  return (
    <section aria-label="Thông tin đơn hàng" className="bg-white pb-12">
      <div className="flex items-center gap-8 px-16 py-12">
        <p className="shrink-0 text-body">
          Mã đơn: <strong className="text-ink">{orderNumber}</strong>
        </p>
        <button
          type="button"
          aria-label="Sao chép mã đơn"
          onClick={() => void copyText(orderNumber, { duration: 5000 })}
          className="-m-12 shrink-0 p-12"
        >
          <ZVResourceImage image="icon16_copy" width={16} height={16} />
        </button>
        <HtmlView html={messageOrderItems} className="min-w-0 grow text-right" />
      </div>
      <LeadTimeWidget station={order.stationInfo} onTap={onChangeDay} />
      {claimInfo && (
        <div className="mx-16 mt-12">
          <RefundInDetail claimInfo={claimInfo} onDetail={onClaimDetail} />
        </div>
      )}
      <ul className="flex flex-col gap-12 px-16 pt-16">
        {products.slice(0, isExpanded ? undefined : 2).map((product, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the lines have no ids, and their order stays
          <li key={place}>
            <WidgetProductItem product={product} />
          </li>
        ))}
      </ul>
      {products.length > 2 && (
        <MoreToggle isExpanded={isExpanded} onToggle={() => setIsExpanded(!isExpanded)} />
      )}
      {referenceOrderInfo.text && (
        <div className="mx-16 mt-12">
          <WidgetReferenceOrder info={referenceOrderInfo} />
        </div>
      )}
    </section>
  )
}
