/*
 * Shows a product's prices and its promotion, and decides whether an old price is worth showing.
 * Prices arrive as texts and pass through one helper on their way to the screen.
 */
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { ImageEx } from '@/common/ui/media/image-ex'
import { formatCurrencyD } from '@/platform/format/money'
import type { BottomBadgeUI, ProductUI } from './product-ui'

/**
 * Compares the texts, not the amounts, so '189000' and '189000.0' would count as different prices.
 */
export const showsOldPrice = ({ oldPrice, finalPrice }: ProductUI) => !!oldPrice && oldPrice !== finalPrice

/**
 * The percentage is a text, so '0' is truthy and shows as 0% without a minus, while an empty one
 * is left out. Cards that reserve this line use the same height of 20.
 */
export const ProductCardOldPrice = ({
  oldPrice,
  promotionPercent,
}: Pick<ProductUI, 'oldPrice' | 'promotionPercent'>) => (
  <p className="flex h-20 items-center gap-4 pt-1">
    <s className="truncate text-11 text-faint">{priceText(oldPrice)}</s>
    {promotionPercent && (
      <span className="max-w-50 shrink-0 truncate text-12 text-brand">
        {promotionPercent === '0' ? '0%' : `-${promotionPercent}%`}
      </span>
    )}
  </p>
)

export const ProductCardFinalPrice = ({ finalPrice }: Pick<ProductUI, 'finalPrice'>) => (
  <p className="h-22 truncate text-16 leading-22 font-bold text-brand">{priceText(finalPrice)}</p>
)

export const ProductCardPromotionItem = ({ text, textColor, backgroundColor, icon }: BottomBadgeUI) => (
  <div className="flex h-20 pb-3">
    <span
      className="flex h-16 min-w-0 items-center gap-4 rounded-10 px-4 text-11 tracking-[0.4px]"
      style={{ color: hexToColor(textColor ?? '#fff'), background: hexToColor(backgroundColor ?? '#fff') }}
    >
      {icon && <ImageEx url={icon} className="h-12 shrink-0" />}
      <span className="truncate">{text}</span>
    </span>
  </div>
)

/**
 * A missing or unreadable price becomes 0: Number('abc') is NaN, which falls through to 0 and
 * shows as 0đ.
 */
const priceText = (price: string | undefined) => formatCurrencyD(Number(price) || 0)
