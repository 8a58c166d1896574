/*
 * A bar at the foot of the page with the product's stepper and, when the cart isn't empty, the
 * cart and payment buttons. Payment first checks that something in the cart is selected. If so it
 * goes on to payFromDetail, and otherwise a message floats above the bar for a short while. The
 * message is the bar's own state, and its timer is kept in a ref so that a later tap or the bar's
 * removal can stop it.
 */
import { useEffect, useRef, useState } from 'react'
import { ZvdsMessage } from '@/common/ui/kit/zvds-message'
import { Icon } from '@/common/ui/media/icon'
import { savedCart } from '@/grocery/cart/saved-cart'
import { getAmountProductsSelected, totalItems } from '@/grocery/cart/saved-cart-totals'
import { goToPage } from '@/grocery/core/og-router'
import { trackOpenCart } from '@/grocery/core/tracking/shopping-events'
import { OGExpandableContainer } from '@/grocery/shared/kit/og-expandable-container'
import { OGImage } from '@/grocery/shared/kit/og-image'
import { CartAndPayment } from '@/grocery/shared/payment-bar/cart-and-payment'
import { WidgetVoucherSuggestion } from '@/grocery/shared/payment-bar/widget-voucher-suggestion'
import { formatCurrencyD } from '@/platform/format/money'
import { useBloc } from '@/platform/state/use-bloc'
import { after } from '@/platform/time/timer'
import { finalPriceToDisplay } from '../../product-display'
import type { PDBloc } from '../pd-bloc'
import { pageId } from '../pd-tracking'
import type { ProductDetailEntity } from '../product-detail-entity'
import { payFromDetail } from './pay-from-detail'
import { WidgetDetailStepper } from './widget-detail-stepper'

interface WidgetDetailBottomPaymentProps {
  page: PDBloc
  /** The product's name and price have been scrolled away. */
  isShowProductInfo?: boolean
}

/** Puts the product into the cart, and leads on from there. */
export function WidgetDetailBottomPayment({
  page,
  isShowProductInfo = false,
}: WidgetDetailBottomPaymentProps) {
  const detail = useBloc(page, { select: (state) => state.detail })
  const hasItems = useBloc(savedCart, { select: (cart) => totalItems(cart) > 0 })
  const [isNothingChosen, showNothingChosen] = useState(false)
  // Holds the function that cancels the running timer. It starts as one that does nothing, so it
  // can be called without a check.
  const stopWaiting = useRef(() => {})
  // Looks the function up when the bar goes away, not when the effect is set up, so it is the
  // latest timer that gets cancelled. Otherwise it could still fire for a bar that is gone.
  useEffect(() => () => stopWaiting.current(), [])
  if (!detail) return null

  // The button shows as soon as the cart holds items, but these may all be unselected, so the
  // selection is checked at the tap. The check comes before payFromDetail because that takes the
  // station's verdict from the page, which can be had only once.
  const pay = () => {
    if (getAmountProductsSelected() > 0) return void payFromDetail(page)
    // Without this, taps at 0 and 1500 ms would let the first timer hide the message at 2200,
    // after only 700 ms. With it the message stays until 3700. Closing it by hand leaves the timer
    // running, which then just sets false again.
    stopWaiting.current()
    showNothingChosen(true)
    stopWaiting.current = after(2200, () => showNothingChosen(false))
  }
  const openCart = () => {
    trackOpenCart({ pageId })
    void goToPage('CartPage', { sourcePageId: pageId, sourceUrlParams: page.urlParams })
  }
  return (
    <section
      aria-label="Mua sản phẩm"
      className="relative shrink-0 bg-white pb-[env(safe-area-inset-bottom)]"
    >
      {isNothingChosen && (
        <div className="absolute inset-x-16 bottom-[calc(100%+8px)] z-1 rounded-8 shadow-[0_4px_16px_rgb(15_30_41/16%)]">
          <ZvdsMessage
            style="pageWarning"
            title="Chưa có sản phẩm nào trong giỏ"
            description="Thêm sản phẩm vào giỏ để đặt mua bạn nhé."
            rightIcon={<Icon name="close" className="size-16" />}
            onTapRightIcon={() => showNothingChosen(false)}
          />
        </div>
      )}
      <WidgetVoucherSuggestion />
      <div className="border-t border-line">
        <OGExpandableContainer isExpanded={isShowProductInfo}>
          <ProductInfo detail={detail} />
        </OGExpandableContainer>
        <div className="flex h-64 items-center gap-8 px-8">
          <WidgetDetailStepper page={page} detail={detail} isAlone={!hasItems} />
          {hasItems && <CartAndPayment onTapCart={openCart} onTapPayment={pay} />}
        </div>
      </div>
    </section>
  )
}

/**
 * Uses the same price function as the rest of the page, so the figure follows the quantity in the
 * cart.
 */
const ProductInfo = ({ detail }: { detail: ProductDetailEntity }) => (
  <div className="flex items-center gap-8 px-16 pt-8">
    <OGImage url={detail.image} alt="" width={40} height={40} fit="cover" className="rounded-4" />
    <p className="min-w-0 grow truncate text-body">{detail.name}</p>
    <b className="shrink-0 text-16 text-[#1c8717]">{formatCurrencyD(finalPriceToDisplay(detail))}</b>
  </div>
)
