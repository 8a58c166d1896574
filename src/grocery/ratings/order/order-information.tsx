/*
 * Shows the pickup place and up to three product pictures of the order being rated. The rest are
 * summed up as a number over the last picture.
 */
import { ExpandableContainer } from '@/common/ui/kit/expandable-container'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import type { OrderRatingDetail } from './order-rating-api'

/** Which order is rated: where it was picked up, and its first products. */
export const OrderInformation = ({ form }: { form: OrderRatingDetail }) => {
  const { stationInfo, products } = form
  // Negative when there are fewer than three products, which is why the overlay asks for more than
  // 0. With 5 products it is 2: the third picture carries "+2", and that product itself isn't
  // counted in it.
  const others = products.length - shown
  return (
    <ExpandableContainer isExpanded isAnimateOnInit>
      <div className="flex items-center gap-12 bg-surface px-16 py-8 text-12">
        <div className="min-w-0 grow">
          <p className="text-muted">{stationInfo.text}:</p>
          <p className="mt-2 truncate font-bold text-body">{stationInfo.fullAddress}</p>
        </div>
        <ul className="flex shrink-0 gap-4">
          {products.slice(0, shown).map(({ image, productName }, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: an order may hold the same product twice
            <li key={index} className="relative size-32 overflow-hidden rounded-4 bg-white">
              <GroceryPicture url={image} alt={productName} width={32} height={32} />
              {index === shown - 1 && others > 0 && (
                <span className="absolute inset-0 flex items-center justify-center bg-ink/50 font-bold text-white">
                  +{others}
                </span>
              )}
            </li>
          ))}
        </ul>
      </div>
    </ExpandableContainer>
  )
}

/**
 * Sets the slice, the place of the overlay and the number left over, so all three change together.
 */
const shown = 3
