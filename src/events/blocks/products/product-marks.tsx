import { ImageEx } from '@/common/ui/media/image-ex'
import type { EventProduct } from '../../base/products/event-product'

interface ProductMarksProps {
  product: EventProduct
  /** A CSS colour for the discount. */
  color: string
  isSoldOut: boolean
  /** Two sizes: for small pictures and for those half as wide as the screen. */
  isSmall?: boolean
}

/** What lies over a product's picture: its discount, its video, its shop's kind, a sale's banner. */
export function ProductMarks({ product, color, isSoldOut, isSmall = true }: ProductMarksProps) {
  const { promotionPercent } = product
  const [banner] = product.eventBanners
  return (
    <>
      {promotionPercent > 0 && (
        <span
          className="absolute top-0 right-0 rounded-bl-10 px-6 text-11 leading-20 text-white"
          style={{ background: color }}
        >
          {promotionPercent}%
        </span>
      )}
      {product.shopType === 2 && (
        <span className="absolute bottom-0 left-0 rounded-tr-6 bg-brand px-4 font-bold text-9 leading-14 text-white">
          Mall
        </span>
      )}
      {isSoldOut && (
        <span className="absolute inset-0 flex items-center justify-center bg-white/50">
          <span
            className={`rounded-full bg-ink/50 font-medium text-white ${isSmall ? 'px-8 text-11 leading-24' : 'px-12 text-12 leading-32'}`}
          >
            Đã bán hết
          </span>
        </span>
      )}
      {product.hasVideo && !isSoldOut && (
        <svg viewBox="0 0 40 40" className="absolute inset-0 m-auto size-40" role="img" aria-label="Có video">
          <circle cx="20" cy="20" r="16" className="fill-ink/50" />
          <path d="M16.5 13.5v13l10-6.5z" fill="white" />
        </svg>
      )}
      {banner && (
        <ImageEx
          url={banner.image}
          fit="fill"
          className="absolute right-4 bottom-4 h-20 w-71 overflow-hidden rounded-4"
        />
      )}
    </>
  )
}
