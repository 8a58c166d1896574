import { ImageEx } from '@/common/ui/media/image-ex'
import type { ProductUI } from './product-ui'

interface ProductCardNameProps extends Pick<ProductUI, 'name' | 'shopBadge' | 'isDevaRore'> {
  /** Its height, where cards beside each other have to match. */
  className?: string
}

/** Two lines at most, with the shop's mark before the first word. */
export function ProductCardName({
  name,
  shopBadge,
  isDevaRore = false,
  className = '',
}: ProductCardNameProps) {
  const badge = shopBadge || (isDevaRore && 'packages/base_utils/assets/product_card_v4/ic_deva_rore.png')
  return (
    <div className={className}>
      <h3 className="line-clamp-2 text-14 leading-18 font-medium">
        {badge && <ImageEx url={badge} className="mr-4 mb-2 inline h-12 align-middle" />}
        {name}
      </h3>
    </div>
  )
}
