/*
 * Draws one order as a card: status and clock, messages, shop, products, payment lines, rating and
 * buttons. A single countdown in the card feeds the header's clock, the transfer details and the
 * buttons, so all of them change at the same moment. The upper block is covered by one large
 * button that opens the order's page, and whatever must be tappable by itself is lifted above it.
 * Rating and buying again go to the parent through callbacks; opening the order is done here.
 */
import { useState } from 'react'
import { useCountdown } from '@/common/ui/countdown/use-countdown'
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { HtmlView } from '@/common/ui/media/html-view'
import { Icon } from '@/common/ui/media/icon'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { hasData } from '@/grocery/base/core/message-entity'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { trackOrderDetail } from '@/grocery/base/tracking/profile-events'
import { TransferInfo } from '@/grocery/base/transfer/transfer-info'
import { copyWithNotice } from '@/grocery/base/ui/copy-with-notice'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { MoreToggle } from '@/grocery/base/ui/more-toggle'
import { OrderRatingBar } from '@/grocery/base/ui/order-rating-bar'
import { ServerMessage } from '@/grocery/base/ui/server-message'
import { form } from '@/platform/http/address'
import { clockText } from '../parts/clock-text'
import { ReferenceOrder } from '../parts/reference-order'
import { ProductItem } from '../product/product-item'
import { RefundInList } from '../refund/refund'
import { OrderButtons } from './order-buttons'
import type { ListOrder } from './order-list'

interface OrderItemProps {
  order: ListOrder
  /** The tab's name in events. */
  tabId: string
  /** Stands below its station, with all of its products. */
  isGrouped?: boolean
  /**
   * Carries the order number because the parent gets calls from many cards through the same
   * function.
   */
  onRepurchase: (orderNumber: string) => void
  onRating: (stars: number, orderNumber: string) => void
}

/** An order in the list of the buyer's orders. Besides its own buttons, the whole card leads to the order's page. */
export function OrderItem({ order, tabId, isGrouped = false, ...actions }: OrderItemProps) {
  // onRepurchase and onRating stay together in actions, as they are only passed on.
  const { orderNumber, orderMessage, claimMessage, products, referenceOrderInfo, orderButton } = order
  // Belongs to the card alone and has no effect when isGrouped is set, which shows all products
  // anyway. Otherwise an order of three products shows one until it is expanded.
  const [isExpanded, setIsExpanded] = useState(false)
  const { labelRemain, endsAt } = order.repaymentTimestamp
  // Tells an order whose time has run out from one that never had a limit. Both have nothing left,
  // but only the first gets its buttons disabled.
  const isCounted = labelRemain !== '' && endsAt !== undefined
  // A hook can't be called conditionally, so an order without a limit counts towards 0, a moment
  // long past, and has no time left from the start. The value is in milliseconds: 90 seconds to
  // pay begin at about 90000 and end at 0.
  const left = useCountdown(isCounted ? endsAt : 0)

  // Callers wrap this in an arrow function. Given to onClick directly, it would take the click
  // event for its parameters and spread it into the address.
  const openDetail = (parameters: { is_view_claim_info?: true } = {}) => {
    trackOrderDetail({ tabId, orderNumber })
    // The flag is added only when the buyer comes from the refund part; a tap on the card sends
    // the order number alone.
    void goToUrl(`/grelby/thong-tin-don-hang?${form({ order_number: orderNumber, ...parameters })}`)
  }

  // The covering button comes first and is positioned, so it lies above the plain content that
  // follows and takes its taps. Parts with buttons of their own are wrapped in a "relative"
  // element: being positioned too and later in the document, they come out on top. Without that
  // class a new control in this block couldn't be tapped. The rating bar and the order's buttons
  // stand outside the block and need no such lift. The covering button is a sibling of the other
  // controls, not their parent, so their clicks don't open the order as well.
  return (
    <article aria-label={`Đơn hàng ${orderNumber}`} className="bg-white">
      <div className="relative flex flex-col gap-12 px-16 py-12">
        <button
          type="button"
          aria-label={`Xem đơn hàng ${orderNumber}`}
          onClick={() => openDetail()}
          className="absolute inset-0"
        />
        <OrderHeader order={order} left={left} />
        {hasData(orderMessage) && (
          <div className="relative">
            <ServerMessage message={orderMessage} />
          </div>
        )}
        <BrandRow order={order} />
        {claimMessage && (
          <RefundInList {...order} onDetail={() => openDetail({ is_view_claim_info: true })} />
        )}
        <ul className="flex flex-col gap-12">
          {products.slice(0, isGrouped || isExpanded ? undefined : 1).map((product, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: an order may hold the same product twice
            <li key={index}>
              <ProductItem product={product} isOnCard />
            </li>
          ))}
        </ul>
        {isGrouped ? (
          <p className="flex items-center justify-center gap-4 text-12 font-bold text-muted">
            Chi tiết
            <Icon name="chevronDown" className="size-16 -rotate-90" />
          </p>
        ) : (
          products.length > 1 && (
            <div className="relative -my-12">
              <MoreToggle isExpanded={isExpanded} onToggle={() => setIsExpanded(!isExpanded)} />
            </div>
          )
        )}
        {referenceOrderInfo.text && <ReferenceOrder info={referenceOrderInfo} />}
        <hr className="border-line" />
        {order.orderPaymentInfo.map(({ label, value }) => (
          <div key={label} className="flex items-start gap-8">
            <HtmlView html={label} className="min-w-0 flex-1 text-body" />
            <HtmlView html={value} className="min-w-0 flex-1 text-right" />
          </div>
        ))}
        {order.orderPaymentInfoMetaData && left > 0 && !isGrouped && (
          <div className="relative">
            <TransferInfo transfer={order.orderPaymentInfoMetaData} />
          </div>
        )}
      </div>
      {orderButton.buttonRating?.label && (
        <div className="mx-16 border-t border-line py-12 text-center text-12 text-muted">
          <OrderRatingBar onRatingChanged={(stars) => actions.onRating(stars, orderNumber)} />
          <p className="mt-12">Chạm vào biểu tượng để đánh giá</p>
        </div>
      )}
      <OrderButtons
        order={order}
        isPayable={left > 0}
        isDisabled={isCounted && left === 0}
        onRepurchase={actions.onRepurchase}
      />
    </article>
  )
}

interface OrderHeaderProps {
  order: ListOrder
  /** Milliseconds to pay it. */
  left: number
}

/**
 * The right-hand side holds one thing at a time. messageTotalItems wins whenever it is there, even
 * over a running clock; then comes the clock while time is left, then deliveryDurationNote. With
 * 90000 left and no messageTotalItems it reads "00 : 01 : 30", and at 0 the note takes its place.
 */
function OrderHeader({ order, left }: OrderHeaderProps) {
  const { badgeOrderStatus: badge, messageTotalItems, deliveryDurationNote, repaymentTimestamp } = order
  return (
    <header className="flex min-h-24 items-center justify-between gap-12">
      <span
        className="flex h-24 shrink-0 items-center rounded-full px-12 text-12 font-bold whitespace-nowrap"
        style={{
          color: hexToColor(badge.textColor, 'var(--color-body)'),
          background: hexToColor(badge.backgroundColor, 'var(--color-surface)'),
        }}
      >
        {badge.text}
      </span>
      {left > 0 && !messageTotalItems ? (
        <p className="flex min-w-0 justify-end gap-4 text-12 text-muted">
          <span className="truncate">{repaymentTimestamp.labelRemain}</span>
          <b role="timer" className="shrink-0 text-[#ee6c0e] tabular-nums">
            {clockText(left)}
          </b>
        </p>
      ) : (
        <HtmlView
          html={messageTotalItems || deliveryDurationNote}
          className="min-w-0 text-right text-12 text-muted"
        />
      )}
    </header>
  )
}

/**
 * The copy button is "relative" to rise above the button that covers the card. Its "after" element
 * is also tappable and reaches beyond the icon of 16 pixels on every side, so neighbours placed
 * too close would lose taps to it.
 */
const BrandRow = ({ order: { logoGrelby, nameGrelby, orderNumber } }: { order: ListOrder }) => (
  <div className="flex items-center gap-8">
    <GroceryPicture url={logoGrelby} width={24} height={24} className="shrink-0" />
    <p className="min-w-0 grow truncate font-bold">{nameGrelby}</p>
    <p className="truncate text-12 text-muted">{orderNumber}</p>
    <button
      type="button"
      aria-label="Sao chép mã đơn hàng"
      onClick={() => void copyWithNotice(orderNumber, { duration: 5000 })}
      className="relative shrink-0 text-muted after:absolute after:-inset-12"
    >
      <ZVResourceImage image="icon16_copy" width={16} height={16} iconColor="currentColor" />
    </button>
  </div>
)
