import { ImageEx } from '@/common/ui/media/image-ex'
import { formatCurrencyD } from '@/platform/format/money'
import { type EventProduct, isSoldOut } from '../../base/products/event-product'
import { ProductMarks } from '../products/product-marks'
import { SoldBar } from '../sales/sold-bar'

interface FlashSaleCardProps {
  product: EventProduct
  /** CSS colours: of the price, and of the bar that tells how much is sold. */
  color: string
  track: string
  fill: string
}

/** A small card: the picture, the price, and how much is sold. */
export function FlashSaleCard({ product, color, track, fill }: FlashSaleCardProps) {
  const isOver = isSoldOut(product)
  return (
    <span className="block w-100">
      <span className="relative block size-100 overflow-hidden rounded-4 bg-white shadow-[0_0_2px_#00000033]">
        <ImageEx url={product.image} alt={product.name} fit="cover" className="size-full" />
        <ProductMarks product={product} color={isOver ? '#9e9e9e' : color} isSoldOut={isOver} />
      </span>
      <span
        className="mt-6 block truncate font-bold text-14 leading-18 tracking-[-0.4px]"
        style={{ color: isOver ? '#cacaca' : color }}
      >
        {formatCurrencyD(product.finalPrice)}
      </span>
      <span className="mt-8 block w-81">
        <SoldBar product={product} track={track} fill={fill} />
      </span>
    </span>
  )
}
