/*
 * Shows the subtotal of the ticked products and the button that starts the checkout. The rows come
 * from the page's CartBloc and are matched with savedCart, so the sums follow changes in either of
 * them.
 */
import { WideButton } from '@/common/ui/kit/buttons'
import { enableProducts } from '@/grocery/base/cart/cart-entity'
import type { CartProduct } from '@/grocery/base/cart/cart-product'
import { type SavedCart, savedCart } from '@/grocery/base/cart/saved-cart'
import {
  getAmountProductsSelected,
  getProductsSelectedFinalPrices,
  selectedAmong,
} from '@/grocery/base/cart/saved-cart-totals'
import { formatCurrencyD } from '@/platform/format/money'
import { useProvided } from '@/platform/state/provide'
import { useBloc } from '@/platform/state/use-bloc'
import { CartBloc } from './cart-bloc'
import { CartCheckout } from './cart-checkout'
import { RewardBadge } from './rewards/reward-badge'

/** What the ticked products cost, and the way to the checkout. */
export function CartPaymentBar() {
  const products = useBloc(useProvided(CartBloc), { select: (state) => state.products })
  const checkout = useProvided(CartCheckout)
  const { amount, price } = useBloc(savedCart, { select: (saved) => subtotal(products, saved) })
  // Must stay below the hooks, since React needs the same hooks on each render, also when the cart
  // is empty.
  if (products.length === 0) return null
  return (
    <footer className="shrink-0 border-t border-line">
      <div className="flex h-59 items-center justify-between gap-8 px-16 pt-8">
        <div className="flex items-center gap-16">
          <p className="leading-20">
            Tạm tính
            <output className="block text-16 font-bold text-brand">{formatCurrencyD(price)}</output>
          </p>
          <RewardBadge />
        </div>
        <div data-testid="make_payment_label" className="w-168">
          <WideButton
            label={amount < 1 ? 'Đặt mua' : `Đặt mua (${amount})`}
            onTap={() => void checkout.start()}
          />
        </div>
      </div>
      <div className="h-12" />
    </footer>
  )
}

function subtotal(products: readonly CartProduct[], saved: SavedCart) {
  const ticked = selectedAmong(enableProducts(products), saved)
  const price = getProductsSelectedFinalPrices(ticked)
  // Taken from the whole list, whether ticked or not, because the buyer's ticks decide only about
  // the products above.
  const rewards = products.filter(({ itemType }) => itemType === 'promotion')
  const rewardsPrice = rewards.reduce((sum, { finalPrice }) => sum + finalPrice, 0)
  // With ticked products of 90.000 and a reward row of 1.000 the price is 91.000. Once the last
  // tick is gone it is 0 and not 1.000, although the reward row may still stand in the list.
  return {
    amount: getAmountProductsSelected(ticked),
    // Rewards come with other products only.
    price: price === 0 ? 0 : price + rewardsPrice,
  }
}
