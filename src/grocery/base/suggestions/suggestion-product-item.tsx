/*
 * Draws a product card in two sizes out of the same picture, name, price and cart control. Neither
 * card holds state: taps and steps go out through callbacks, and the number in the cart comes back
 * in with the product. The name's button is stretched over the whole card, and the cart controls
 * are positioned above it so that they keep their own taps.
 */
import type { ReactNode } from 'react'
import { Stepper } from '@/common/ui/input/stepper'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { formatCurrencyD } from '@/platform/format/money'
import {
  displayedFinalPrice,
  finalPriceToDisplay,
  getImageWithResolution,
  promotionPercentToDisplay,
} from '../goods/product-display'
import type { ProductEntity } from '../goods/product-entity'
import { GroceryPicture } from '../ui/grocery-picture'

/**
 * Shared by both cards, so a strip can swap one for the other without changing what it passes.
 */
interface SuggestionProductItemProps {
  product: ProductEntity
  onTap: () => void
  /**
   * True asks for one more unit, false for one less. The add button passes true, as it only shows
   * at zero.
   */
  onStep: (isIncrease: boolean) => void
}

/** A product of a strip, with what it cost before and a button that says what it does. */
export function SuggestionProductItem({ product, onTap, onStep }: SuggestionProductItemProps) {
  const { name, price, packGroupInfo, disableAddCart: isDisabled } = product
  // A price of 50000 with a final price of 40000 is reduced, so the old one is struck through.
  // With equal prices the line stays empty but keeps its height, so the buttons of neighbouring
  // cards line up.
  const isReduced = price !== finalPriceToDisplay(product)
  // Shown only beside a struck price and above 0, so no card reads -0%.
  const percent = promotionPercentToDisplay(product)
  // A product without a pack group, or with an empty badge, gets no banner across its top.
  const savingBadge = packGroupInfo?.savingBadge
  return (
    <article aria-label={name} className="relative flex w-100 flex-col rounded-8 bg-white py-8">
      <Picture product={product} />
      {savingBadge && (
        <GroceryPicture
          url={savingBadge}
          placeholder={null}
          alignment="top"
          className="absolute inset-x-0 top-0 w-full rounded-t-8"
        />
      )}
      <Name onTap={onTap} className="mt-8 h-36 line-clamp-3">
        {name}
      </Name>
      <Price>{displayedFinalPrice(product)}</Price>
      <p className="mt-4 flex h-16 items-center gap-4 px-8 text-11">
        {isReduced && <s className="truncate text-muted">{formatCurrencyD(price)}</s>}
        {isReduced && percent > 0 && <span className="shrink-0 text-brand">-{percent}%</span>}
      </p>
      <UnitsInCart {...{ product, onStep }} className="mt-8 h-32 px-8">
        <button
          type="button"
          data-testid="increase_quantity_label"
          disabled={isDisabled}
          onClick={() => onStep(true)}
          className="relative h-32 w-full rounded-4 border border-brand bg-[#fde5e4] text-12 font-bold whitespace-nowrap text-brand disabled:border-line disabled:bg-surface disabled:text-faint"
        >
          Thêm vào giỏ
        </button>
      </UnitsInCart>
    </article>
  )
}

/** The same in short. */
export function MiniSuggestionProductItem({ product, onTap, onStep }: SuggestionProductItemProps) {
  // Leaves out the old price, the percentage and the badge. Its add button is an icon of 24 whose
  // tap area reaches 8 further on each side, 40 in all, and needs its own label because it has no
  // text.
  const { name, disableAddCart: isDisabled } = product
  return (
    <article aria-label={name} className="relative flex w-100 flex-col rounded-8 bg-white">
      <Picture product={product} />
      <Name onTap={onTap} className="mt-4 h-24 line-clamp-2">
        {name}
      </Name>
      <Price>{displayedFinalPrice(product)}</Price>
      <UnitsInCart {...{ product, onStep }} className="mt-auto h-32 px-8">
        <button
          type="button"
          aria-label="Thêm vào giỏ"
          data-testid="increase_quantity_label"
          disabled={isDisabled}
          onClick={() => onStep(true)}
          className={`bg-[#3aaa35] text-white disabled:bg-surface disabled:text-faint ${button}`}
        >
          <ZVResourceImage image="icon16_circle_plus" iconColor="currentColor" width={16} height={16} />
        </button>
      </UnitsInCart>
    </article>
  )
}

/**
 * Takes the same square of 100 in both cards, which matches their width.
 */
const Picture = ({ product }: { product: ProductEntity }) => (
  <GroceryPicture
    url={getImageWithResolution(product)}
    fit="cover"
    width={100}
    height={100}
    className="shrink-0 rounded-8"
  />
)

/**
 * The class name goes to the text inside the button, so each card sets its own height and number
 * of lines.
 */
interface NameProps {
  onTap: () => void
  className: string
  children: string
}

/** A tap on the card is one on its name. */
const Name = ({ onTap, className, children }: NameProps) => (
  <h3 className="px-8 text-11 leading-12 font-normal">
    <button type="button" onClick={onTap} className="w-full text-left after:absolute after:inset-0">
      <span className={className}>{children}</span>
    </button>
  </h3>
)

/**
 * Takes the text already formatted; a price too long for the card is cut off on one line.
 */
const Price = ({ children }: { children: string }) => (
  <p className="mt-4 truncate px-8 font-bold text-[#1c8717]">{children}</p>
)

/**
 * The cards pass their own add button as children, since that is the part in which they differ.
 */
interface UnitsInCartProps extends Pick<SuggestionProductItemProps, 'product' | 'onStep'> {
  className: string
  /** Puts the first unit into the cart. */
  children: ReactNode
}

/**
 * Chooses by the number in the cart: at 0 the card's add button, otherwise the stepper. Stepping
 * down from 1 brings the add button back once the product arrives with 0. The wrapper is relative,
 * which lifts it above the name's stretched tap area; without that, a tap on the stepper would
 * open the product. Both forms share the test id for adding, so a test can find either.
 */
const UnitsInCart = ({ product: { quantityInCart }, onStep, className, children }: UnitsInCartProps) => (
  <div className={`relative flex items-center justify-end ${className}`}>
    {quantityInCart === 0 ? (
      children
    ) : (
      <Stepper
        value={quantityInCart}
        onStep={onStep}
        size={24}
        testIds={{ minus: 'decrease_quantity_label', plus: 'increase_quantity_label' }}
      />
    )}
  </div>
)

/** Larger to the finger than to the eye. */
const button =
  'relative flex size-24 shrink-0 items-center justify-center rounded-4 after:absolute after:-inset-8 enabled:active:brightness-92'
