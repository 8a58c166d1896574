import { formatCurrencyD } from '@/platform/format/money'
import type { PromotionPrice } from '../goods/promotion-info'
import { toInCartPrices } from '../goods/to-in-cart-prices'

interface PricesProps {
  quantity: number
  prices: readonly PromotionPrice[]
}

/** What the units of a product cost where not all of them cost the same. */
export const PriceLine = ({ quantity, prices }: PricesProps) => (
  <ul className="divide-y divide-line text-16 font-bold">
    {toInCartPrices(prices, quantity).map((line, place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: two tiers may cost the same
      <li key={place} className="flex justify-between py-8 leading-22">
        <span>{formatCurrencyD(line.price)}</span>
        <span>x{line.quantity}</span>
      </li>
    ))}
  </ul>
)
