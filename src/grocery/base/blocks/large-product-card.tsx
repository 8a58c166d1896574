/*
 * Draws one product as a card of which the picture, the text and the stepper get their sizes from
 * one CSS variable. It keeps no state: taps, steps and the mission go to the caller, and the
 * quantity comes back with the product.
 */
import { formatCurrencyD } from '@/platform/format/money'
import {
  displayedFinalPrice,
  getImageWithResolution,
  isShowProgressBar,
  isShowSharedMission,
  promotionPercentToDisplay,
} from '../goods/product-display'
import type { ProductEntity } from '../goods/product-entity'
import { ListingStepper } from '../listing/listing-stepper'
import { MissionLabel } from '../listing/mission-label'
import { RemainPromotionProgressBar } from '../listing/remain-promotion-progress-bar'
import { GroceryPicture } from '../ui/grocery-picture'

interface ProductCardProps {
  product: ProductEntity
  /**
   * Called for a tap anywhere on the card that nothing else takes: the button around the name
   * stretches over the whole article by its pseudo-element, so the article must stay the nearest
   * positioned ancestor.
   */
  onTap: () => void
  onStep: (isIncrease: boolean) => void
  onShareMission: () => void
}

/** A card's picture, as `--picture`: two and a half cards fill the nearest `@container`. */
export const cardImageSize = '[--picture:clamp(100px,(100cqw-28px)/2.5-16px,160px)]'

/** A large card with a stepper. */
export function LargeProductCard({ product, onTap, onStep, onShareMission }: ProductCardProps) {
  const { name, price, topLeftBadge, progressBar, quantityInCart, sharedMission } = product
  // At 0 the row with the old price is left out. The comparison is spelled out because React would
  // draw a bare 0.
  const percent = promotionPercentToDisplay(product)
  // In a container of 400px the picture is (400 - 28) / 2.5 - 16 = 132.8px wide. The 16 is the
  // card's own padding, and the 28 is the row's left padding of 12 with two gaps of 8. The boxes
  // for the progress bar and the name keep their heights when empty or short, so names and prices
  // line up across cards.
  return (
    <article
      aria-label={name}
      className={`relative flex min-h-[calc(var(--picture)+176px)] flex-col rounded-8 bg-white ${cardImageSize}`}
    >
      <div className="relative px-8">
        <GroceryPicture
          url={getImageWithResolution(product)}
          fit="cover"
          className="size-(--picture) rounded-8"
        />
        {topLeftBadge && (
          <GroceryPicture url={topLeftBadge} placeholder={null} className="absolute top-0 left-0 h-32" />
        )}
      </div>
      <div className="flex w-[calc(var(--picture)+16px)] grow flex-col px-8">
        <div className="h-20">
          {progressBar && isShowProgressBar(product) && <RemainPromotionProgressBar bar={progressBar} />}
        </div>
        <h3 className="mt-4 text-16 leading-22 font-medium">
          <button type="button" onClick={onTap} className="w-full text-left after:absolute after:inset-0">
            <span className="line-clamp-2 h-44">{name}</span>
          </button>
        </h3>
        <p className="mt-4 -mr-8 truncate text-20 leading-22 font-bold text-[#1c8717]">
          {displayedFinalPrice(product)}
        </p>
        {percent !== 0 && (
          <p className="mt-4 flex items-baseline gap-4 text-12 leading-16 text-brand">
            <del className="text-11 text-faint">{formatCurrencyD(price)}</del>-{percent}%
          </p>
        )}
        {isShowSharedMission(product) && (
          <div className="relative mt-auto flex">
            <MissionLabel
              mission={sharedMission}
              isShowMessage={false}
              onTap={onShareMission}
              className="pt-8 text-12"
            />
          </div>
        )}
      </div>
      <div className="mt-auto -mr-4 flex justify-end">
        <ListingStepper quantity={quantityInCart} isDisabled={product.disableAddCart} onStep={onStep} />
      </div>
    </article>
  )
}
