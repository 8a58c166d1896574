import { useEffect } from 'react'
import { fetchCart } from '@/grocery/cart/fetch-cart'
import { savedCart } from '@/grocery/cart/saved-cart'
import {
  getAmountProductsSelected,
  getProductsSelectedFinalPrices,
  totalItems,
} from '@/grocery/cart/saved-cart-totals'
import { goToPage } from '@/grocery/core/og-router'
import { pubSub } from '@/grocery/core/pub-sub'
import { trackCheckOut, trackOpenCart } from '@/grocery/core/tracking/shopping-events'
import { BottomTab } from '@/grocery/shared/kit/bottom-tab'
import { showSnackBar } from '@/grocery/shared/kit/show-snack-bar'
import { formatCurrencyD } from '@/platform/format/money'
import { useProvided } from '@/platform/state/provide'
import { useBloc, useSignal } from '@/platform/state/use-bloc'
import { HomeV2Bloc } from '../home-v2-bloc'

const pageId = 'og_home'

/** The way back to the top, to the cart and to the checkout. */
export function WidgetHomeBottomPayment({ onTapHome }: { onTapHome: () => void }) {
  const home = useProvided(HomeV2Bloc)
  const count = useBloc(savedCart, { select: totalItems })
  const selected = useBloc(savedCart, { select: getAmountProductsSelected })
  const price = useBloc(savedCart, { select: getProductsSelectedFinalPrices })
  const loadCart = () => void fetchCart({ sourcePage: pageId })
  useEffect(loadCart, [])
  useSignal(pubSub.reloadHome, loadCart)

  const openCart = () => {
    home.hidePrompt('ShowSuggestNotificationTooltipState', 'ShowSuggestUtilityC2CTooltipState')
    trackOpenCart({ pageId })
    void goToPage('CartPage', { sourcePageId: pageId, autoPopIfEmptyCart: false })
  }
  const pay = () => {
    trackCheckOut({ pageId })
    if (count === 0 && selected === 0) {
      return showSnackBar({
        ...{ type: 'error', message: 'Bạn chưa chọn sản phẩm nào để đặt mua.' },
        ...{ duration: 2000, bottomPadding: 64 },
      })
    }
    void goToPage('CartPage', { sourcePageId: pageId, requestProductForCheckout: true })
  }
  return (
    <footer className="relative z-5 border-t border-line bg-white pb-[env(safe-area-inset-bottom)]">
      <div className="flex h-63 items-center gap-8 p-4">
        <div className="flex grow justify-around">
          <BottomTab title="Trang chủ" icon="icon24_back_to_home" isSelected onTap={onTapHome} />
          <BottomTab
            title="Giỏ hàng"
            icon="icon24_cart"
            badge={<CartBadge count={count} />}
            onTap={openCart}
            label="cart_label"
          />
        </div>
        <button
          type="button"
          data-testid="make_payment_label"
          onClick={pay}
          className="h-44 w-1/2 rounded-4 bg-brand leading-18 text-white active:bg-primary-dark"
        >
          {selected > 0 ? `Đặt mua (${selected})` : 'Đặt mua'}
          <span className="block font-bold">{formatCurrencyD(price)}</span>
        </button>
      </div>
    </footer>
  )
}

const CartBadge = ({ count }: { count: number }) =>
  count > 0 && (
    <span className="absolute -top-4 left-12 h-18 min-w-18 rounded-full bg-brand px-4 text-center text-12 leading-18 text-white">
      {count > 99 ? '99+' : count}
    </span>
  )
