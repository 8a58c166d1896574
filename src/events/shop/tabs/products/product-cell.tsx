import { sendEventToFireBase } from '@/common/tracking/tracking-manager'
import { addToCart } from '../../../base/event-channel'
import { openProduct } from '../../base/open-product'
import type { ShopProduct } from '../../base/shop-products'
import { GoodsCard } from '../../product-card/goods-card'
import type { ProductUI } from '../../product-card/product-ui'

interface ProductCellProps {
  product: ShopProduct
  /** Shows how a limited stock sells. */
  showsStock?: boolean
}

/** A product in a grid: its card leads to its page, the button puts it into the cart. */
export const ProductCell = ({ product, showsStock = false }: ProductCellProps) => (
  <GoodsCard
    product={productUi(product, { showsStock })}
    onTap={() => openProduct(product.link)}
    onAddToCart={() => putIntoCart(product)}
  />
)

export function putIntoCart({ id }: ShopProduct): void {
  sendEventToFireBase({ Button: 'add_to_cart' }, 'shop_product_button')
  void addToCart(id)
}

/** What a card shows of a shop's product. */
export function productUi(product: ShopProduct, { showsStock = false } = {}): ProductUI {
  const { shopBadges, bottomBadges, price, finalPrice, promotionPercent, ...same } = product
  const badgeOf = (type: string) => shopBadges.find((badge) => badge.type === type)?.icon
  return {
    ...same,
    finalPrice: String(finalPrice),
    oldPrice: String(price),
    promotionPercent: String(promotionPercent),
    bottomBadge: bottomBadges[0],
    ...(showsStock && { remaining: product.remain, stockTotal: product.quantity }),
    shopBadge: badgeOf('shop_mall') || badgeOf('deva_rore') || shopBadges[0]?.icon,
  }
}
