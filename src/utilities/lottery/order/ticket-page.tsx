/*
 * Shows one past order of tickets. The order's metadata is read once into BoughtTickets, which
 * supplies the status, the fact rows and the partner link, while the amount, payment, promotion
 * and refund come from the order itself. Blocks whose data is missing, such as the status, the
 * refund and the bookings row, are left out. The bookings row hands its link to sellTickets, so a
 * purchase made on that page goes on to payment from here.
 */
import { SuggestBanner } from '@/common/help/suggest-banner'
import { BackButton } from '@/common/ui/frame/back-button'
import { BannerPage } from '@/common/ui/frame/banner-page'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { Scroller } from '@/common/ui/scroll/scroller'
import { useRoute } from '@/platform/navigation/use-route'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import type { Category } from '../../base/catalogue/category'
import { helpOrderOf, SupportRow } from '../../base/help/support-row'
import type { OrderHistoryDetail } from '../../base/orders/order-history-detail'
import {
  BlockItem,
  GeneralInfoItem,
  OrderHistoryStatusItem,
  RefundMessageItem,
} from '../../base/orders/order-history-items'
import { sellTickets } from './sell-tickets'
import { BoughtTickets, FactRows, factsOf } from './ticket-facts'

interface TicketPageProps {
  order: OrderHistoryDetail
  /**
   * May be undefined: the heading then uses the order's own category name, and paySale loads the
   * category itself if a purchase follows.
   */
  category: Category | undefined
}

/** An order of tickets, afterwards. */
export function TicketPage({ order, category }: TicketPageProps) {
  const { amount, paymentId, refundInfo } = order
  // An order without a category counts as 'lottery', so that the general information, the support
  // row and the banner all get the same defined id.
  const categoryId = order.category ?? 'lottery'
  const name = category?.name ?? order.categoryName
  const tickets = BoughtTickets.read(order.metadata)
  // The colours fall back to empty strings, but text stays undefined when absent, because its
  // absence is what hides the status item.
  const { text, color = '', background = '', link } = tickets
  return (
    <BannerPage title="Chi tiết đơn hàng" leading={<BackButton />}>
      <Scroller className="bg-line">
        <BlockItem className="gap-12 p-16">
          <h2 className="font-bold text-16 text-utility-ink">{name}</h2>
          <p className="font-bold text-20 text-utility-red">{amount}</p>
          {text && <OrderHistoryStatusItem backgroundColor={background} textColor={color} status={text} />}
        </BlockItem>
        {(refundInfo?.refundMessage || refundInfo?.amount !== undefined) && (
          <RefundMessageItem amount={refundInfo.amount} message={refundInfo.refundMessage} />
        )}
        <section className="mb-8 bg-white">
          <h3 className="mx-16 mb-16 border-line border-b py-16 font-bold text-14 text-utility-ink">
            Mã giao dịch {paymentId}
          </h3>
          <div className="px-4">
            <FactRows rows={factsOf(tickets)} />
          </div>
        </section>
        <section className="mb-8 bg-white py-8">
          <GeneralInfoItem
            isFlashSale={order.isFlashsale}
            transactionTime={order.createdAt}
            paymentSource={order.paymentMethod ?? ''}
            promotion={order.promoAmount}
            voucher={order.voucherValue}
            serviceFee={order.serviceFee}
            categoryCode={categoryId}
          />
        </section>
        {link && <BookingsRow link={link} category={category} />}
        <SupportRow
          order={{ ...helpOrderOf(order), categoryId, categoryName: name, status: text, serviceId: order.id }}
        />
        <div className="h-8" />
        <SuggestBanner category={categoryId} position="order_detail" />
      </Scroller>
    </BannerPage>
  )
}

/** The partner's page sells tickets, too. */
function BookingsRow({ link, category }: { link: string; category: Category | undefined }) {
  // Goes along to paySale, which checks whether this page is still open: if so, the payment page
  // is reached through backTo, otherwise the order is confirmed over whatever the buyer sees.
  const page = useRoute()
  const open = useOneAtATime(() => sellTickets(link, { category, page }))
  return (
    <BouncingButton
      scaleFactor={0.9}
      onPressed={open}
      className="mb-8 flex w-full items-center justify-between bg-white p-16 text-14 text-utility-ink"
    >
      <b className="font-bold">Lịch sử đặt vé</b>
      <span className="text-info">Xem chi tiết</span>
    </BouncingButton>
  )
}
