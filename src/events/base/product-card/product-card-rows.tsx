/*
 * Stacks the texts of a product card below or beside its picture. The layout alone decides which
 * rows exist, and the data only fills them, so a row without content still takes its room. The
 * heights and gaps here add up to what getHeight foretells, so a change to one needs the same
 * change in the other.
 */
import type { LayoutProductCardGallery, ZVDSProductCardData } from './layout-product-card-gallery'
import { PCMinorInfo, PCNameProduct, PCPrice, PCPriceOld } from './pc-rows'

interface ZvInfoProps {
  layout: LayoutProductCardGallery
  data: ZVDSProductCardData
  /** The room at the sides: 8 below a picture, none beside one. */
  spacing: number
}

/** What a product card says: its rows have fixed heights, so that cards beside each other agree. */
export function ProductCardRows({ layout, data, spacing }: ZvInfoProps) {
  const { hasPromotion1, hasPromotion2, hasPriceOld, hasMinorInfo, hasAction, nameHeight = 36 } = layout
  // Compares the finished money texts, not numbers. When they are equal the old price and the
  // discount are both left empty, though the row stays; a percent of "0" hides only the discount.
  const isCheaper = data.price !== data.finalPrice
  // Below a picture, 8 of margin, 24 of promotion and this 4 make 36; without a promotion the gap
  // is 8. In a list the card brings the top 8 itself, so only a promotion needs a gap after it.
  const openingGap = spacing > 0 ? (hasPromotion1 ? 4 : 8) : hasPromotion1 ? 8 : 0
  return (
    <div className="flex flex-col pb-8">
      {hasPromotion1 && (
        <div className="h-24 shrink-0" style={{ margin: `${spacing}px ${spacing}px 0` }}>
          {data.promotion}
        </div>
      )}
      <div className="min-w-0" style={{ padding: `${openingGap}px ${spacing}px 0` }}>
        {hasPromotion2 && <div className="mb-4 h-20">{data.progress}</div>}
        <PCNameProduct height={nameHeight} name={data.name} badgeImage={data.badgeImage} />
        <div className="h-4" />
        <PCPrice text={data.finalPrice} />
        {hasPriceOld && (
          <PCPriceOld
            price={isCheaper ? data.price : ''}
            discount={isCheaper && data.percent !== '0' ? `-${data.percent}%` : ''}
          />
        )}
        {hasMinorInfo && (
          <div className="mt-4">
            <PCMinorInfo text={data.minorInfo ?? ''} />
          </div>
        )}
        {hasAction && <div className="mt-4 grid h-32">{data.action}</div>}
      </div>
    </div>
  )
}
