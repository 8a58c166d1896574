import type { ReactNode } from 'react'
import { openProduct } from '../../base/open-product'
import type { ShopProduct } from '../../base/shop-products'

interface CardFrameProps {
  product: ShopProduct
  className?: string
  children: ReactNode
}

/** A card that leads to its product. Buttons on it lie above that with `relative z-1`. */
export const CardFrame = ({ product, className = '', children }: CardFrameProps) => (
  <article className={`relative h-full rounded-8 border border-line-strong bg-white ${className}`}>
    {children}
    <button
      type="button"
      aria-label={product.name}
      onClick={() => openProduct(product.link)}
      className="absolute inset-0 rounded-8"
    />
  </article>
)
