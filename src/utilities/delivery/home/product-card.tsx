/*
 * Draws one product as a pressable card with its picture, name and price. The card keeps no state:
 * its parent tells it whether it is chosen and what a tap does.
 */
import { ImageEx } from '@/common/ui/media/image-ex'
import { formatCurrencyD } from '@/platform/format/money'
import { type Product, priceOf } from '../delivery-records'

interface ProductCardProps {
  product: Product
  isChosen?: boolean
  onTap?: () => void
}

export function ProductCard({ product, isChosen = false, onTap }: ProductCardProps) {
  const { name, image, discount, hasGifts } = product
  // The list price. The bold figure is this minus the discount, and the list price is struck
  // through beside it only when there is a discount: 50000 with 5000 off shows 45000 next to
  // 50000.
  const price = priceOf(product)
  return (
    <button
      type="button"
      aria-pressed={isChosen}
      onClick={onTap}
      className={`relative flex w-full gap-12 rounded-8 bg-white p-12 text-left text-14 text-utility-ink outline -outline-offset-1 ${isChosen ? 'outline-2 outline-brand' : 'outline-line-strong'}`}
    >
      <ImageEx url={image} width={72} height={72} />
      <span className="flex min-w-0 grow flex-col justify-between">
        <span className={`line-clamp-2 ${hasGifts ? 'pr-72' : ''}`}>{name}</span>
        <span className="flex items-end gap-8">
          <b className="text-16">{formatCurrencyD(price - discount)}</b>
          {discount > 0 && <s className="text-12 text-muted">{formatCurrencyD(price)}</s>}
        </span>
      </span>
      {hasGifts && (
        <b className="absolute top-0 right-0 rounded-tr-8 rounded-bl-8 bg-brand px-8 py-4 text-11 text-white">
          + Quà tặng
        </b>
      )}
    </button>
  )
}
