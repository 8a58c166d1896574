/*
 * Stacks the cart page below its title: rewards at the top, a scrolling column that fills what
 * height is left, and the bars under it. Loading and messages lie over the scrolling column alone,
 * so the bars below stay uncovered by them. The cart comes from a provider further up, and the
 * component itself holds no state.
 */
import { BrandSpinner } from '@/common/ui/kit/brand-spinner'
import { Scroller } from '@/common/ui/scroll/scroller'
import { NoticeBar } from '@/grocery/base/ui/notice-bar'
import { useProvided } from '@/platform/state/provide'
import { useBloc } from '@/platform/state/use-bloc'
import { CartBloc } from './cart-bloc'
import { CartPaymentBar } from './cart-payment-bar'
import { CartPopupPromotion } from './cart-popup-promotion'
import { CartProducts } from './list/cart-products'
import { SelectedCartHeader } from './list/selected-cart-header'
import { LWCartInfoBottomBar } from './lw-cart-info-bottom-bar'
import { CartOrderPayment } from './orders/cart-order-payment'
import { RewardPhase2 } from './rewards/reward-phase2'

/** All of the cart below its title. */
export function CartBody() {
  const cart = useProvided(CartBloc)
  // True from the bloc's first state on, so the spinner stands until the first blocking event has
  // ended.
  const isLoading = useBloc(cart, { select: (state) => state.isLoading })
  // Messages are a state of their own beside `CartState`, so replacing the cart's state doesn't
  // remove one.
  const snackBar = useBloc(cart.snackBars)
  return (
    <div className="relative flex min-h-0 grow flex-col">
      <RewardPhase2 />
      <div className="relative min-h-0 grow">
        <Scroller>
          <CartOrderPayment />
          <section>
            <SelectedCartHeader />
            <CartProducts />
          </section>
        </Scroller>
        {isLoading && (
          <div role="status" className="absolute inset-0 z-2 flex items-center justify-center">
            <BrandSpinner />
          </div>
        )}
        {snackBar && (
          <div className="absolute inset-x-16 bottom-16 z-2">
            <NoticeBar {...snackBar} snackBarStyle="dark" />
          </div>
        )}
      </div>
      <LWCartInfoBottomBar />
      <CartPaymentBar />
      <CartPopupPromotion />
    </div>
  )
}
