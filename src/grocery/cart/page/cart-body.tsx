import { ZvdsSpinner } from '@/common/ui/kit/zvds-spinner'
import { Scroller } from '@/common/ui/scroll/scroller'
import { WidgetOGSnackBar } from '@/grocery/shared/kit/widget-og-snack-bar'
import { useProvided } from '@/platform/state/provide'
import { useBloc } from '@/platform/state/use-bloc'
import { CartBloc } from './cart-bloc'
import { CartPaymentBar } from './cart-payment-bar'
import { CartPopupPromotionWidget } from './cart-popup-promotion-widget'
import { CartProducts } from './list/cart-products'
import { WidgetSelectedCartHeader } from './list/widget-selected-cart-header'
import { LWCartInfoBottomBar } from './lw-cart-info-bottom-bar'
import { WidgetCartOrderPayment } from './orders/widget-cart-order-payment'
import { WidgetRewardPhase2 } from './rewards/widget-reward-phase2'

/** All of the cart below its title. */
export function CartBody() {
  const cart = useProvided(CartBloc)
  const isLoading = useBloc(cart, { select: (state) => state.isLoading })
  const snackBar = useBloc(cart.snackBars)
  return (
    <div className="relative flex min-h-0 grow flex-col">
      <WidgetRewardPhase2 />
      <div className="relative min-h-0 grow">
        <Scroller>
          <WidgetCartOrderPayment />
          <section>
            <WidgetSelectedCartHeader />
            <CartProducts />
          </section>
        </Scroller>
        {isLoading && (
          <div role="status" className="absolute inset-0 z-2 flex items-center justify-center">
            <ZvdsSpinner />
          </div>
        )}
        {snackBar && (
          <div className="absolute inset-x-16 bottom-16 z-2">
            <WidgetOGSnackBar {...snackBar} snackBarStyle="dark" />
          </div>
        )}
      </div>
      <LWCartInfoBottomBar />
      <CartPaymentBar />
      <CartPopupPromotionWidget />
    </div>
  )
}
