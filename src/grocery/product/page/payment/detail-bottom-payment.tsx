/*
 * The bar at the foot of the page: a stepper for this product and, once the cart holds anything,
 * the ways to the cart and to payment. It follows two sources, the page's detail and the saved
 * cart, and its buttons change places as these change. Because of that, clicks pass through a
 * filter on the row before they reach a button.
 */
import { type MouseEvent, useRef } from 'react'
import { ExpandableContainer } from '@/common/ui/kit/expandable-container'
import { savedCart } from '@/grocery/base/cart/saved-cart'
import { totalItems } from '@/grocery/base/cart/saved-cart-totals'
import type { ProductDetail } from '@/grocery/base/goods/product-detail'
import { finalPriceToDisplay } from '@/grocery/base/goods/product-display'
import { openPage } from '@/grocery/base/grocery-pages'
import { CartAndPayment } from '@/grocery/base/payment-bar/cart-and-payment'
import { VoucherSuggestion } from '@/grocery/base/payment-bar/voucher-suggestion'
import { trackOpenCart } from '@/grocery/base/tracking/shopping-events'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { formatCurrencyD } from '@/platform/format/money'
import { useBloc } from '@/platform/state/use-bloc'
import type { PDBloc } from '../pd-bloc'
import { pageId } from '../pd-tracking'
import { DetailStepper } from './detail-stepper'
import { payFromDetail } from './pay-from-detail'

interface DetailBottomPaymentProps {
  page: PDBloc
  /** The product's name and price have been scrolled away. */
  isShowProductInfo?: boolean
}

/** Puts the product into the cart, and leads on from there. */
export function DetailBottomPayment({ page, isShowProductInfo = false }: DetailBottomPaymentProps) {
  const detail = useBloc(page, { select: (state) => state.detail })
  const hasItems = useBloc(savedCart, { select: (cart) => totalItems(cart) > 0 })
  // Names the layout of the row as text, so that two layouts compare by value. A first unit turns
  // "false false" into "true true", while going from 1 to 2 units changes nothing, so quick taps
  // on plus all count.
  const dropSecondTap = useSingleTaps(`${hasItems} ${detail && detail.quantityInCart > 0}`)
  // Stands after the hooks, which must run in the same order before and after the first load.
  if (!detail) return null

  const openCart = () => {
    trackOpenCart({ pageId })
    void openPage('CartPage', { sourcePageId: pageId, sourceUrlParams: page.urlParams })
  }
  return (
    <section
      aria-label="Mua sản phẩm"
      className="relative shrink-0 bg-white pb-[env(safe-area-inset-bottom)]"
    >
      <VoucherSuggestion />
      <div className="border-t border-line">
        <ExpandableContainer isExpanded={isShowProductInfo}>
          <ProductInfo detail={detail} />
        </ExpandableContainer>
        <div className="flex h-64 items-center gap-8 px-8" onClickCapture={dropSecondTap}>
          <DetailStepper page={page} detail={detail} isAlone={!hasItems} />
          {hasItems && <CartAndPayment onTapCart={openCart} onTapPayment={() => void payFromDetail(page)} />}
        </div>
      </div>
    </section>
  )
}

/** When a tap has changed what stands in the row, the second one of a double tap isn't meant for it. */
function useSingleTaps(places: string): (tap: MouseEvent) => void {
  // Kept in a ref, as a tap must be remembered across drawings without causing one.
  const last = useRef({ places, x: 0, y: 0, time: 0 })
  return (tap) => {
    const { clientX: x, clientY: y, timeStamp: time } = tap
    const before = last.current
    const isHere = Math.hypot(x - before.x, y - before.y) < 24
    // All three must hold: close by, within 400 ms, and another layout. A tap at (100, 700) and
    // one at (110, 705) 200 ms later are about 11 apart, so the second is dropped if the row has
    // changed in between.
    const isSecond = isHere && time - before.time < 400 && places !== before.places
    // The handler runs in the capture phase, so stopping here keeps the click from the button
    // underneath.
    if (isSecond) tap.stopPropagation()
    // A dropped tap keeps the old layout on record. A third quick tap is then still measured
    // against it and dropped too, until the buyer pauses or moves away.
    last.current = { places: isSecond ? before.places : places, x, y, time }
  }
}

/**
 * The picture has an empty alt, since the name stands right beside it.
 */
const ProductInfo = ({ detail }: { detail: ProductDetail }) => (
  <div className="flex items-center gap-8 px-16 pt-8">
    <GroceryPicture url={detail.image} alt="" width={40} height={40} fit="cover" className="rounded-4" />
    <p className="min-w-0 grow truncate text-body">{detail.name}</p>
    <b className="shrink-0 text-16 text-[#1c8717]">{formatCurrencyD(finalPriceToDisplay(detail))}</b>
  </div>
)
