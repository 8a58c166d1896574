import { formatCurrencyD } from '@/platform/format/money'
import { useBloc } from '@/platform/state/use-bloc'
import { savedCart } from '../cart/saved-cart'
import { getAmountProductsSelected, getProductsSelectedFinalPrices } from '../cart/saved-cart-totals'
import { ItemBottomCart } from './bottom-payment-tabs'

interface CartAndPaymentProps {
  onTapCart: () => void
  onTapPayment: () => void
}

/** The right half of a bar: the cart, and the way to the checkout. */
export const CartAndPayment = ({ onTapCart, onTapPayment }: CartAndPaymentProps) => (
  <div className="flex w-1/2 items-center gap-8 rounded-4 bg-surface p-6 pl-14 max-[340px]:pl-6">
    <ItemBottomCart onTap={onTapCart} />
    <ItemBottomPayment hasPrice onTap={onTapPayment} />
  </div>
)

/** With the selected units, and their price where it doesn't stand beside the button. */
export function ItemBottomPayment({ hasPrice = false, onTap }: { hasPrice?: boolean; onTap: () => void }) {
  const { amount, price } = useBloc(savedCart, {
    select: (cart) => ({
      amount: getAmountProductsSelected(cart),
      price: getProductsSelectedFinalPrices(cart),
    }),
  })
  return (
    <button
      type="button"
      data-testid="make_payment_label"
      onClick={onTap}
      className={`h-44 rounded-4 bg-brand leading-18 text-white active:bg-primary-dark ${hasPrice ? 'min-w-0 grow' : 'w-168 shrink-0 font-bold'}`}
    >
      Đặt mua
      {/* Small screens have no room for it; it stands at the cart, too. */}
      {amount > 0 && <span className={hasPrice ? 'max-[300px]:hidden' : ''}>{` (${amount})`}</span>}
      {hasPrice && <span className="block font-bold max-[300px]:text-12">{formatCurrencyD(price)}</span>}
    </button>
  )
}
