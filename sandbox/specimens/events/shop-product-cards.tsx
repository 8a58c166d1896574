/*
 * Shows the shop's product card in its grid and list forms, each with a sparse product and one
 * that fills the optional fields. The full product is spread from the sparse one, and the grid
 * examples then override its stock and rating to reach the edge cases.
 */
import type { ComponentProps } from 'react'
import { GoodsCard, LProductCard } from '@/events/shop/product-card/goods-card'
import type { ProductUI } from '@/events/shop/product-card/product-ui'
import { emoji } from '../../pictures'

const plain: ProductUI = {
  name: 'Nho đen không hạt nhập khẩu hộp 500g, giòn ngọt tự nhiên',
  image: emoji('grapes', { width: 320, background: '#f2f3f4' }),
  finalPrice: '189000',
  orderCount: 1200,
  rating: 4.56,
  warehouseCity: 'Hồ Chí Minh',
}
/**
 * The final price of 189000 is inherited, and against 250000 it is a cut of 24.4 percent, hence
 * the 24.
 */
const full: ProductUI = {
  ...plain,
  name: 'Bơ sáp Đắk Lắk loại 1',
  image: emoji('avocado', { width: 320, background: '#eaf6ee' }),
  oldPrice: '250000',
  promotionPercent: '24',
  hasVideo: true,
  brandImage: emoji('red-heart', { width: 48 }),
  shopBadge: emoji('crown', { width: 48 }),
  eventBanners: [{ image: emoji('fire', { width: 48 }) }, { image: emoji('party-popper', { width: 48 }) }],
  bottomBadge: { text: 'Mua 2 giảm 10%', textColor: '#ffffff', backgroundColor: '#ee6c0e' },
  stockTotal: 50,
  remaining: 20,
  rating: 4,
}
const taps = { onTap: () => {}, onAddToCart: () => {} }
const pair = (one: ProductUI, other: ProductUI) => (
  <div className="grid grid-cols-2 gap-8">
    <GoodsCard product={one} {...taps} />
    <GoodsCard product={other} {...taps} />
  </div>
)
const row = (product: ComponentProps<typeof LProductCard>['product']) => (
  <LProductCard product={product} {...taps} />
)

/**
 * Against a total of 50, a remainder of 0 means sold out and a remainder of 50 means none sold.
 */
export default {
  'Grid, plain and full': pair(plain, full),
  'Grid, sold out and not yet sold': pair({ ...full, remaining: 0 }, { ...full, remaining: 50, rating: 0 }),
  'List, plain': row(plain),
  'List, full': row(full),
}
