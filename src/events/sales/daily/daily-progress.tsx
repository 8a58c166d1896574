/*
 * Draws a bar filled by the share sold, with a text over it that changes with that share.
 */
import { type EventProduct, isSoldOut, soldOf } from '../../base/products/event-product'
import { Flame } from '../../base/ui/flame'

/** How much of a deal is sold. What can't be bought now keeps the bar's place. */
export function DailyProgress({ product }: { product: EventProduct }) {
  // The empty box is as high as the bar, so neighbouring cards stay level.
  if (isSoldOut(product) || product.display !== 'buy_now') return <div className="h-16" />
  // A share of 0.85 fills 85% and shows 'Sắp hết' with the flame; 0.3 with a count of 30 shows 'Đã
  // bán 30'; 0 shows 'Đang bán'.
  const { count, share } = soldOf(product)
  return (
    <div className="relative flex h-16 items-end">
      <div className="relative h-12 w-full overflow-hidden rounded-6 bg-[#fff2c2]">
        <div className="h-full rounded-6 bg-[#f5a623]" style={{ width: `${share * 100}%` }} />
        <p className="absolute inset-0 truncate text-center font-medium text-9 leading-12 text-[#8b572a]">
          {share >= 0.8 ? 'Sắp hết' : share > 0 ? `Đã bán ${count}` : 'Đang bán'}
        </p>
      </div>
      {share >= 0.8 && <Flame className="absolute bottom-0 left-0 size-16" />}
    </div>
  )
}
