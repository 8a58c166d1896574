/*
 * Draws a product's offers as a row of buttons, each a coloured band with product images, two
 * lines of text and an arrow. A tap hands the whole card to the caller, which decides what to
 * open. The band's colour depends on the card's type: teal for 3, purple for the rest.
 */
import { Icon } from '@/common/ui/media/icon'
import type { PromotionCardEntity } from '../goods/card-records'
import { PromotionCardImage } from '../listing/promotion-card'
import { GroceryPicture } from '../ui/grocery-picture'

interface PromotionCardsInDetailProps {
  /**
   * Shown in the given order. A single card fills the row; with two or more each takes seven
   * eighths, so that the edge of the next one can be seen.
   */
  cards: readonly PromotionCardEntity[]
  onTap: (card: PromotionCardEntity) => void
}

/** The offers that a product takes part in, as its own page shows them; several are moved sideways. */
export const PromotionCardsInDetail = ({ cards, onTap }: PromotionCardsInDetailProps) => (
  <div className="flex gap-8 overflow-x-auto px-16 [scrollbar-width:none] [&::-webkit-scrollbar]:hidden">
    {cards.map((card, place) => (
      <button
        // biome-ignore lint/suspicious/noArrayIndexKey: cards may be the same
        key={place}
        type="button"
        data-testid="promotion_action_label"
        onClick={() => onTap(card)}
        className={`relative flex h-60 shrink-0 items-end text-left ${cards.length > 1 ? 'w-7/8' : 'w-full'}`}
      >
        <PromotionCardProductDetail card={card} />
      </button>
    ))}
  </div>
)

/**
 * The band takes the lower 48 units of a button that is 60 high, so a background picture of 60 can
 * stand out 12 above it. The band's right padding of 73 equals the picture's width and keeps text
 * and arrow clear of it; change both together.
 */
const PromotionCardProductDetail = ({ card }: { card: PromotionCardEntity }) => (
  <>
    <span
      className="flex h-48 w-full items-center gap-8 rounded-8 pr-73 pl-8 text-12 text-white"
      style={{ background: card.type === 3 ? teal : purple }}
    >
      <span className="flex shrink-0 gap-4">
        <PromotionCardImage images={card.productImages} size={28} />
      </span>
      <span className="min-w-0 grow">
        <span className="block truncate font-bold">{card.label.text}</span>
        <span className="mt-2 block truncate">{card.shortDescription}</span>
      </span>
      <Icon name="chevronDown" className="size-16 -rotate-90" />
    </span>
    {/* It may rise above the band. */}
    {card.backgroundImage && (
      <GroceryPicture
        url={card.backgroundImage}
        placeholder={null}
        isFade={false}
        alignment="right bottom"
        className="absolute right-0 bottom-0 h-60 w-73"
      />
    )}
  </>
)

/**
 * The ending cc is the alpha value: 204 of 255, so the bands are 80% opaque.
 */
const teal = 'linear-gradient(85deg, #88e3e5cc, #8dc8f5cc)'
const purple = 'linear-gradient(to right, #8bb6eacc, #a9adedcc)'
