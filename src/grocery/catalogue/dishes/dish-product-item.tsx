/*
 * Draws a narrow product card in one of two looks, with picture, name, prices and a stepper for
 * the quantity in the cart. The card keeps no state: the quantity comes with the product, and a
 * step only calls onStep with the direction, so the number changes when the caller passes a new
 * product. The look changes the shape and colours and also the wording and icon of the stepper.
 */
import type { NameImage } from '@/common/ui/media/name-image'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import {
  finalPriceToDisplay,
  getImageWithResolution,
  promotionPercentToDisplay,
} from '@/grocery/base/goods/product-display'
import type { ProductCardProps } from '@/grocery/base/listing/product-row'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { formatCurrencyD } from '@/platform/format/money'

/** Ingredients lie on grey; similar products are cards on white. */
export type DishProductLook = 'dish' | 'similar'

/**
 * Takes the same props as other product cards, plus the look.
 */
interface DishProductItemProps extends ProductCardProps {
  look: DishProductLook
}

/** A narrow card with a stepper. */
export function DishProductItem({ product, look, onTap, onStep }: DishProductItemProps) {
  const { name, price, quantityInCart } = product
  // The price to pay is always shown. The old price is struck through only when it differs: 40.000
  // against 50.000 shows both, equal prices show one.
  const finalPrice = finalPriceToDisplay(product)
  // Shown with a minus sign, so 20 becomes -20%; at 0 nothing is drawn. The line has a fixed
  // height, so cards with and without a promotion stay aligned.
  const percent = promotionPercentToDisplay(product)
  const isDish = look === 'dish'
  // The name's button stretches an invisible layer over the whole card, so a tap anywhere opens
  // the product. The stepper is positioned and comes later, which keeps it above that layer;
  // without this its taps would open the product.
  return (
    <article
      aria-label={name}
      className={`relative flex w-108 flex-col bg-white ${isDish ? 'rounded-4' : 'rounded-8 shadow-[0_0.5px_1.5px_1.5px_rgb(231_232_234/70%)]'}`}
    >
      <GroceryPicture
        url={getImageWithResolution(product)}
        width={108}
        height={108}
        className={isDish ? 'rounded-t-4' : 'rounded-8'}
      />
      <div className="flex grow flex-col p-8 pt-4">
        <h3 className="leading-18 text-body">
          <button type="button" onClick={onTap} className="w-full text-left after:absolute after:inset-0">
            <span className="line-clamp-3 h-54">{name}</span>
          </button>
        </h3>
        <p className="mt-4 truncate text-16 font-bold text-brand">{formatCurrencyD(finalPrice)}</p>
        <p className="mt-4 mb-8 flex h-16 items-baseline gap-4 text-11 leading-16 text-brand">
          {finalPrice !== price && <del className="text-faint">{formatCurrencyD(price)}</del>}
          {percent > 0 && `-${percent}%`}
        </p>
        <DishProductStepper quantity={quantityInCart} isDish={isDish} onStep={onStep} />
      </div>
    </article>
  )
}

interface DishProductStepperProps {
  quantity: number
  isDish: boolean
  /**
   * True adds one, false takes one away.
   */
  onStep: (isIncrease: boolean) => void
}

/** Each half of the row is a button, as wide as the card allows. */
function DishProductStepper({ quantity, isDish, onStep }: DishProductStepperProps) {
  // With nothing in the cart there is no number to show, so a single button takes the whole width.
  // Its tap is the same upward step as the plus.
  if (quantity === 0)
    return (
      <button
        type="button"
        data-testid="increase_quantity_label"
        onClick={() => onStep(true)}
        className={`relative mt-auto h-32 rounded-4 border text-12 font-bold text-brand ${isDish ? 'border-brand-line bg-brand-tint' : 'border-brand bg-[#fde5e4]'}`}
      >
        {isDish ? 'Chọn mua' : 'Thêm vào giỏ'}
      </button>
    )
  // In the dish look the last unit shows a bin, because one more step down empties the line. The
  // similar look keeps the minus at 1. The icon is all that differs; the call is onStep(false)
  // either way.
  const isLast = isDish && quantity === 1
  // The number lies across both halves and lets pointer events through, so a tap on it still
  // reaches the button beneath.
  return (
    <div className="relative mt-auto flex h-32">
      <button
        type="button"
        aria-label="Bớt"
        data-testid="decrease_quantity_label"
        onClick={() => onStep(false)}
        className="flex flex-1 items-center"
      >
        <Sign image={isLast ? 'icon16_trash_inactive_black' : 'icon16_reduce'} />
      </button>
      <output
        aria-label="Số lượng"
        className="pointer-events-none absolute inset-0 flex items-center justify-center font-bold text-body"
      >
        {quantity}
      </output>
      <button
        type="button"
        aria-label="Thêm"
        data-testid="increase_quantity_label"
        onClick={() => onStep(true)}
        className="flex flex-1 items-center justify-end"
      >
        <Sign image="icon16_plus" />
      </button>
    </div>
  )
}

/**
 * The icon takes currentColor, so it follows the muted text colour of the square around it.
 */
const Sign = ({ image }: { image: NameImage }) => (
  <span className="flex size-24 items-center justify-center rounded-4 bg-line text-muted">
    <ZVResourceImage image={image} width={16} height={16} iconColor="currentColor" />
  </span>
)
