/*
 * Draws a flash sale deal as a grid or list card and keeps `impressions` told of whether it is in
 * view. Prices and counts are made into texts here, and the promotion, the progress and the
 * reminder button are handed to the card as ready pieces. A button over the whole card takes the
 * taps, except where the reminder button is lifted above it.
 */
import { useEffect, useRef } from 'react'
import { SmallWideButton } from '@/common/ui/kit/buttons'
import { assetAddress } from '@/common/ui/media/picture-address'
import { useVisibleShare } from '@/common/ui/scroll/use-visible-share'
import { formatCurrencyD } from '@/platform/format/money'
import type { LayoutProductCardGallery } from '../../base/product-card/layout-product-card-gallery'
import { ProductCardGallery, ProductCardList } from '../../base/product-card/product-card-gallery'
import { isUpcoming } from '../../base/products/event-product'
import type { SaleSlot } from '../../base/products/sale-records'
import { useIsReminded } from '../sale-reminders'
import type { SaleLayout } from '../sale-state'
import { SoldProgress } from '../views/sold-progress'
import type { DealImpressions, SeenCard } from './deal-impressions'
import { PromotionRow } from './promotion-row'

interface DealCardProps {
  /** The deal, with its card's place and size. */
  card: SeenCard
  /** What `impressions` know the card by. */
  id: string
  /**
   * Its id and the product's together tell whether the reminder is already saved.
   */
  slot: SaleSlot
  form: SaleLayout
  layout: LayoutProductCardGallery
  onTap: () => void
  onRemind: () => void
  /**
   * Lives outside the card, which has to enter and leave under the same `id`.
   */
  impressions: DealImpressions
}

/** A deal that can be bought, or that the buyer can be reminded of before its slot begins. */
export function DealCard({ card, id, slot, form, layout, onTap, onRemind, impressions }: DealCardProps) {
  const { product } = card
  const element = useRef<HTMLDivElement>(null)
  // The smallest visible part counts: a share of 0.01 enters the card, and 0 takes it out.
  useVisibleShare(element, (share) => (share > 0 ? impressions.enter(id, card) : impressions.leave(id)))
  // A card that is removed while in view may never report a share of 0, so it leaves here. The
  // same happens to the old `id` when the card gets a new one; otherwise it would go on counting
  // as seen.
  useEffect(() => () => impressions.leave(id), [impressions, id])
  const isReminded = useIsReminded(slot.id, product.id)
  // Both take the same `layout` and `data`, so the choice changes nothing below. The capital
  // letter matters, as JSX would read a lowercase name as an HTML tag.
  const Card = form === 'grid' ? ProductCardGallery : ProductCardList
  // The card-wide button follows the card in the markup and so lies over it. The line of interest
  // is an empty text, not left out, when the deal isn't upcoming or has no reminders.
  return (
    <div ref={element} className="relative h-full active:brightness-97">
      <Card
        layout={layout}
        data={{
          image: product.image,
          name: product.name,
          finalPrice: formatCurrencyD(product.finalPrice),
          price: formatCurrencyD(product.price),
          percent: `${product.promotionPercent}`,
          minorInfo:
            isUpcoming(product) && product.reminders > 0 ? `${product.reminders} người quan tâm` : '',
          badgeImage: product.isDevaRore ? assetAddress(devaRore) : undefined,
          hasVideo: product.hasVideo,
          outOfStock: product.remain === 0,
          promotion: <PromotionRow product={product} />,
          progress: <SoldProgress product={product} />,
          // Lies above the button that the rest of the card is.
          action: (
            <div className="relative z-1">
              <SmallWideButton
                label={isReminded ? 'Đã lưu nhắc nhở' : 'Nhắc nhở tôi'}
                style={isReminded ? 'Disable' : 'Secondary'}
                onTap={onRemind}
              />
            </div>
          ),
        }}
      />
      <button
        type="button"
        aria-label={product.name}
        className="absolute inset-0 size-full rounded-8"
        onClick={onTap}
      />
    </div>
  )
}

/**
 * Stands below the component that uses it, which works because it is read when a card is drawn,
 * after the module has run.
 */
const devaRore = 'packages/base_utils/assets/product_card_v4/ic_deva_rore.png'
