/*
 * Shows one order of flowers from the history: amount and status, refund, receiver and gift,
 * payment, the florist's note, delivery and help. General facts come from the order itself, while
 * those of the flowers are read once from its metadata and handed on to Delivery and
 * FlowerSupport. The blocks for refund, note, delivery and the florist's site only appear when
 * there is something to tell; the rows about the receiver get an empty text for what is missing.
 */
import { SuggestBanner } from '@/common/help/suggest-banner'
import { BackButton } from '@/common/ui/frame/back-button'
import { BannerPage } from '@/common/ui/frame/banner-page'
import { ActionArrow } from '@/common/ui/kit/action-arrow'
import { TitleContentRow } from '@/common/ui/kit/title-content-row'
import { ImageEx } from '@/common/ui/media/image-ex'
import { Scroller } from '@/common/ui/scroll/scroller'
import { localTimeText } from '@/platform/format/date-texts'
import { formatCurrencyD } from '@/platform/format/money'
import { helpOrderOf, SupportRow } from '../base/help/support-row'
import type { OrderHistoryDetail } from '../base/orders/order-history-detail'
import {
  BlockItem,
  GeneralInfoItem,
  OrderHistoryStatusItem,
  RefundMessageItem,
  RowItem,
} from '../base/orders/order-history-items'
import { openPage } from '../base/utility-pages'
import { FlowerMetadata, FlowerSupport } from './flower-facts'

/** An order of flowers, from its payment to the receiver's door. */
export function FlowerTicket({ order }: { order: OrderHistoryDetail }) {
  // An order without a category counts as flowers, both for the general facts and for the banner
  // at the end.
  const { refundInfo, category = 'flower-online' } = order
  // The fields lie directly in the metadata here, whereas BoughtFlowers finds them one level
  // deeper, in details.
  const flowers = FlowerMetadata.read(order.metadata)
  // The link opens the shop page without a shop, so that page loads the shop itself if the buyer
  // orders again.
  const { link, note, payment } = flowers
  // A missing payment or discount becomes 0, and 0 shows no discount below. One of 50 000 is shown
  // with a minus before it.
  const discount = payment?.discount ?? 0
  // The refund block needs a message or an amount, and an amount of 0 is enough, as it is compared
  // with undefined. The order's own provider comes before the supplier in the metadata.
  // FlowerSupport gets no phone here, so its number for payments shows only if the metadata has
  // one.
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
            <RowItem isBold label="Nhà cung cấp" value={order.provider ?? flowers.supplier ?? ''} />
            <RowItem isBold label="Họ tên người nhận" value={flowers.receiverName ?? ''} />
            <RowItem isBold label="Số điện thoại người nhận" value={flowers.receiverPhoneNumber ?? ''} />
            <RowItem isBold label="Địa chỉ giao hàng" value={flowers.receiverAddress ?? ''} />
            <RowItem isBold label="Sản phẩm" value={flowers.productName ?? ''} />
            <RowItem isBold label="Giao hàng dự kiến" value={flowers.etaDeliveryTime ?? ''} />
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
            discount={discount > 0 ? `-${formatCurrencyD(discount)}` : undefined}
            categoryCode={category}
          />
        </BlockItem>
        {note && (
          <section className="mb-8 bg-[#e7effe] p-16">
            <h3 className="mb-8 font-bold text-[#133096]">Ghi chú của nhà cung cấp</h3>
            <p className="whitespace-pre-line wrap-anywhere">{note}</p>
          </section>
        )}
        <Delivery flowers={flowers} />
        {link && (
          <div className="mb-8">
            <TitleContentRow
              items={[{ title: 'Chi tiết giao dịch', content: 'Xem chi tiết' }]}
              icon={<ActionArrow size={18} color="var(--color-info)" />}
              onTap={() => void openPage('flowerShop', { link })}
            />
          </div>
        )}
        <FlowerSupport metadata={flowers} />
        <div className="h-8" />
        <SupportRow order={helpOrderOf(order)} />
        <div className="h-8" />
        <SuggestBanner category={category} position="order_detail" />
      </Scroller>
    </BannerPage>
  )
}

function Delivery({ flowers }: { flowers: FlowerMetadata }) {
  // The defaults let a missing status be looked up like an unknown one: it finds no picture and
  // fails nowhere.
  const { bookingStatus = '', bookingStatusText = '', updatedAt } = flowers
  // The case of the status doesn't matter: ON_DELIVERY finds 'delivery', and so the picture
  // flower_order_delivery.png.
  const picture = pictures.get(bookingStatus.toLowerCase())
  // A status without a picture still shows its text and time, so a new one isn't hidden. The block
  // goes only if both picture and text are missing.
  if (!picture && !bookingStatusText) return null
  return (
    <BlockItem className="py-8">
      <RowItem label={bookingStatusText} value={localTimeText(updatedAt)} />
      {picture && (
        <div className="w-full px-16 py-8">
          <ImageEx url={`assets/flower/flower_order_${picture}.png`} className="aspect-5/1 w-full" />
        </div>
      )}
    </BlockItem>
  )
}

/**
 * The keys must be in lower case, because Delivery lowers the status before it looks here. The
 * values are part of a file name, so a new entry needs its flower_order_ picture among the assets.
 */
const pictures = new Map([
  ['waiting_to_confirm', 'waiting'],
  ['confirmed', 'confirmed'],
  ['on_delivery', 'delivery'],
  ['delivery_success', 'success'],
  ['cancel', 'cancel'],
])
