import { type EventProduct, isSoldOut, isUpcoming, soldOf } from '../../base/products/event-product'
import { Flame } from '../../base/ui/flame'

interface SoldBarProps {
  product: EventProduct
  /** CSS backgrounds: of the whole, and of what is sold. */
  track: string
  fill: string
}

/** How much of a deal is sold: with a flame when it is nearly gone. */
export function SoldBar({ product, track, fill }: SoldBarProps) {
  const share = shownShare(product)
  const isHot = share >= 0.8 && share < 1
  const isOver = isSoldOut(product)
  return (
    <span className={`relative block h-14 ${isHot ? 'ml-8' : ''}`}>
      <span
        className="absolute inset-0 block overflow-hidden rounded-full"
        style={{ background: isOver ? '#cacaca' : track }}
      >
        {!isUpcoming(product) && (
          <span
            className="block h-full rounded-full"
            style={{ width: `${share * 100}%`, background: isOver ? '#cacaca' : fill }}
          />
        )}
      </span>
      <span className="relative block truncate text-center text-9 leading-14 text-white">
        {soldText(product)}
      </span>
      {isHot && <Flame className="absolute -top-7 -left-10 size-20" />}
    </span>
  )
}

/** What little has been sold still shows. */
export function shownShare(product: EventProduct): number {
  if (isSoldOut(product)) return 1
  const { share } = soldOf(product)
  return share > 0 && share <= 0.2 ? share + 0.1 : share
}

export function soldText(product: EventProduct): string {
  const { count, share } = soldOf(product)
  if (isUpcoming(product)) return 'Sắp bán'
  if (share >= 1) return 'Cháy hàng'
  if (share >= 0.8) return 'Sắp hết'
  return share > 0 ? `Đã bán ${count}` : 'Đang bán'
}
