import type { LayoutProductCardGallery } from '../../base/product-card/layout-product-card-gallery'
import { isSoldOut } from '../../base/products/event-product'
import type { SaleProduct } from '../sale-products'

/** Which rows a deal's card has: its height follows from them. `width` is the room for its name. */
export function dealLayout(
  product: SaleProduct,
  isSelling: boolean,
  width: number,
): LayoutProductCardGallery {
  const { eventBanners, price, finalPrice, promotionPercent, name, isDevaRore } = product
  return {
    hasPromotion1: eventBanners.length > 0,
    hasPromotion2: isSelling,
    hasMinorInfo: !isSelling,
    hasAction: !isSelling && !isSoldOut(product),
    hasPriceOld: price !== finalPrice || promotionPercent !== 0,
    nameHeight: widthOf(name) + (isDevaRore ? 48 : 0) > width ? 36 : 18,
  }
}

/** Of a product's name on one line. */
function widthOf(name: string): number {
  const known = widths.get(name)
  if (known !== undefined) return known
  pen ??= document.createElement('canvas').getContext('2d')
  if (!pen) return Number.POSITIVE_INFINITY
  pen.font = `400 14px ${getComputedStyle(document.body).fontFamily}`
  const { width } = pen.measureText(name)
  widths.set(name, width)
  return width
}

let pen: CanvasRenderingContext2D | null | undefined
const widths = new Map<string, number>()
