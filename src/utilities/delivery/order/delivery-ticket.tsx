/*
 * Lays out the detail page of one gas or water order. The payment's side comes from the order
 * itself, while the delivery's side is read from its metadata and handed to DeliveryFacts and
 * DeliverySupport. Each side has its own status: the order's fills the badge at the top, the
 * delivery's picks the picture further down.
 */
import { SuggestBanner } from '@/common/help/suggest-banner'
import { BackButton } from '@/common/ui/frame/back-button'
import { BannerPage } from '@/common/ui/frame/banner-page'
import { ImageEx } from '@/common/ui/media/image-ex'
import { Scroller } from '@/common/ui/scroll/scroller'
import { localTimeText } from '@/platform/format/date-texts'
import { helpOrderOf, SupportRow } from '../../base/help/support-row'
import type { OrderHistoryDetail } from '../../base/orders/order-history-detail'
import {
  BlockItem,
  GeneralInfoItem,
  OrderHistoryStatusItem,
  RefundMessageItem,
  RowItem,
} from '../../base/orders/order-history-items'
import { PastOrder } from '../delivery-records'
import { DeliveryFacts, DeliverySupport } from './delivery-facts'

/** An order of gas or water, from its payment to the receiver's door. */
export function DeliveryTicket({ order }: { order: OrderHistoryDetail }) {
  // An order without a category counts as gas, both in the general information and for the banner.
  const { refundInfo, category = 'gas' } = order
  // The delivery's fields lie directly in the metadata here, whereas deliveryIn reads them from
  // metadata.details, so the two ways of reading can't be swapped.
  const delivery = PastOrder.read(order.metadata)
  const { status, statusText, updatedAt, note } = delivery
  // The status is compared in lower case, so DELIVERING gives gas_booking_status_delivering. A
  // status outside the set gives false and no picture, but the block still appears if there is a
  // statusText.
  const picture = pictures.has(status.toLowerCase()) && `gas_booking_status_${status.toLowerCase()}`
  // The refund amount is compared with undefined, so a refund of 0 is still shown. The supplier's
  // name comes from the order first, and from the delivery only if the order has none.
  return (
    <BannerPage title="Chi tiết đơn hàng" leading={<BackButton />}>
      <Scroller className="bg-line text-14 text-utility-ink">
        <BlockItem>
          <h2 className="text-center font-bold text-16">{order.categoryName}</h2>
          <p className="my-12 font-bold text-20 text-primary">{order.amount}</p>
          <OrderHistoryStatusItem
            backgroundColor={order.background ?? ''}
            textColor={order.color ?? ''}
            status={order.status}
          />
        </BlockItem>
        {(refundInfo?.refundMessage || refundInfo?.amount !== undefined) && (
          <RefundMessageItem amount={refundInfo.amount} message={refundInfo.refundMessage} />
        )}
        <BlockItem className="pb-8">
          <h3 className="w-full p-16 font-bold wrap-anywhere">Mã giao dịch {order.paymentId}</h3>
          <div className="w-full border-utility-line border-t pt-8">
            <RowItem isBold label="Nhà cung cấp" value={order.provider ?? delivery.supplier} />
            <DeliveryFacts delivery={delivery} />
          </div>
        </BlockItem>
        <BlockItem className="py-8 *:w-full">
          <GeneralInfoItem
            isFlashSale={order.isFlashsale}
            transactionTime={order.createdAt}
            paymentSource={order.paymentMethod ?? ''}
            promotion={order.promoAmount}
            voucher={order.voucherValue}
            serviceFee={order.serviceFee}
            categoryCode={category}
          />
        </BlockItem>
        {(statusText || picture) && (
          <BlockItem className="pb-16">
            <RowItem isBold label={statusText} value={updatedAt ? localTimeText(updatedAt) : ''} />
            {picture && <ImageEx url={`assets/gas/${picture}.png`} className="w-full px-16" />}
          </BlockItem>
        )}
        {note && <p className="mb-8 whitespace-pre-line bg-white p-16 wrap-anywhere">Ghi chú : {note}</p>}
        <DeliverySupport delivery={delivery} />
        <div className="h-8" />
        <SupportRow order={helpOrderOf(order)} />
        <div className="h-8" />
        <SuggestBanner category={category} position="order_detail" />
      </Scroller>
    </BannerPage>
  )
}

/**
 * Entries must be in lower case, as the lookup is, and each needs its picture under assets/gas.
 * The set may stand below the component because it is read only when that renders.
 */
const pictures = new Set(['init', 'delivering', 'completed', 'cancel'])
