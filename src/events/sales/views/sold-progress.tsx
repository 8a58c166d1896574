/*
 * Turns a deal's quantity and remainder into a bar with a text on it. Both read the same share
 * from soldOf, but a remainder of 0 overrules it: the filled part and the flame go, and the text
 * says sold out.
 */
import { type EventProduct, soldOf } from '../../base/products/event-product'
import { Flame } from '../../base/ui/flame'

/** How much of a deal is sold, on a bar as high as a card's row for it. */
export function SoldProgress({ product }: { product: Pick<EventProduct, 'quantity' | 'remain'> }) {
  // The filled part starts at 16px, its full rounding, and grows over the rest: on a bar of 200px
  // a share of 0.5 gives 16 + 92 = 108px.
  const { share } = soldOf(product)
  const isOver = product.remain === 0
  return (
    <div className="relative flex h-20 items-end">
      <div className={`h-16 w-full overflow-hidden rounded-8 ${isOver ? 'bg-line' : 'bg-brand-line'}`}>
        {!isOver && (
          <div
            className="h-full rounded-8 bg-[#d52220]"
            style={{ width: `calc(16px + ${share} * (100% - 16px))` }}
          />
        )}
      </div>
      <p
        className={`absolute inset-x-0 bottom-0 truncate px-16 text-center text-11 leading-16 tracking-[0.4px] ${isOver ? 'text-body' : 'text-white'}`}
      >
        {soldText(product)}
      </p>
      {!isOver && <Flame className="absolute bottom-0 left-0 size-20" />}
    </div>
  )
}

/**
 * The order matters: sold out comes before the share. After that 0.8 reads as nearly gone, 0.5
 * shows the count, and 0 says that the sale has opened.
 */
export function soldText(product: Pick<EventProduct, 'quantity' | 'remain'>): string {
  const { count, share } = soldOf(product)
  if (product.remain === 0) return 'Đã bán hết'
  if (share >= 0.8) return 'Sắp hết hàng'
  return share > 0 ? `Đã bán ${count}` : 'Mở bán'
}
