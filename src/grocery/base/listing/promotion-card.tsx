/*
 * Draws the offers of a product as a strip of buttons, each of which hands its own card to
 * `onTap`. The card's type picks a set of colours from `looks`, and its label, pictures and
 * description fill the rest. `PromotionCardImage` is exported, so the small pictures can be drawn
 * elsewhere in another size.
 */
import { Icon } from '@/common/ui/media/icon'
import type { PromotionCardEntity } from '../goods/card-records'
import { GroceryPicture } from '../ui/grocery-picture'

/**
 * A single card takes the full width. From two on, each takes two thirds, so that a part of the
 * next one shows that there is more. Without cards, the strip keeps its height.
 */
interface PromotionCardProps {
  cards: readonly PromotionCardEntity[]
  onTap: (card: PromotionCardEntity) => void
}

/** The offers that a product of a list takes part in; several are moved sideways. */
export const PromotionCard = ({ cards, onTap }: PromotionCardProps) => (
  <div className="flex h-56 gap-8 overflow-x-auto px-8 [scrollbar-width:none] [&::-webkit-scrollbar]:hidden">
    {cards.map((card, place) => (
      <button
        // biome-ignore lint/suspicious/noArrayIndexKey: cards may be the same
        key={place}
        type="button"
        data-testid="promotion_action_label"
        onClick={() => onTap(card)}
        className={`relative h-56 shrink-0 text-left ${cards.length > 1 ? 'w-2/3' : 'w-full pr-4'}`}
      >
        <HomeListingCard card={card} />
      </button>
    ))}
  </div>
)

/**
 * The heights depend on each other: the tab's 16 and the body's 40 make up the button's 56. Only
 * spans are used here, as a button may not contain blocks such as `div`.
 */
function HomeListingCard({ card }: { card: PromotionCardEntity }) {
  // Every type other than 3 gets the gift colours, so a card of an unknown type is still drawn.
  const look = card.type === 3 ? looks.together : looks.gift
  // The faint background picture comes before the contents, which are `relative` so that they are
  // painted over it.
  return (
    <>
      <span
        className="absolute top-0 left-0 flex h-16 max-w-full items-center gap-4 rounded-t-[3px] px-4 text-10 font-bold text-white"
        style={{ background: look.tab }}
      >
        {card.label.iconUrl && (
          <GroceryPicture
            url={card.label.iconUrl}
            placeholder={null}
            isFade={false}
            color="white"
            width={12}
            height={12}
          />
        )}
        <span className="truncate">{card.label.text}</span>
      </span>
      {/* The tab is folded around the card's edge. */}
      <span
        className="absolute top-16 left-0 size-4 [clip-path:polygon(0_0,100%_0,100%_100%)]"
        style={{ background: look.fold }}
      />
      <span
        className="ml-4 mt-16 flex h-40 items-center gap-4 overflow-hidden rounded-8 rounded-tl-none px-8 py-4"
        style={{ background: look.ground }}
      >
        {card.backgroundImage && (
          <GroceryPicture
            url={card.backgroundImage}
            placeholder={null}
            isFade={false}
            className="absolute right-20 bottom-0 h-36 opacity-20"
          />
        )}
        <PromotionCardImage images={card.productImages} size={32} />
        <span className="relative line-clamp-2 min-w-0 grow text-12 font-medium text-body">
          {card.shortDescription}
        </span>
        <Icon name="chevronDown" className="relative size-12 -rotate-90 text-muted" />
      </span>
    </>
  )
}

/** The first two of a card's products, and how many more there are. */
export function PromotionCardImage({ images, size }: { images: readonly string[]; size: number }) {
  // Of five pictures two are drawn, and the second is covered with +3. With two or fewer this is
  // zero or negative, and no number appears.
  const hidden = images.length - 2
  return images.slice(0, 2).map((image, place) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: the same picture may come twice
    <span key={place} className="relative shrink-0 overflow-hidden rounded-4">
      <GroceryPicture url={image} width={size} height={size} fit="fill" />
      {place === 1 && hidden > 0 && (
        <span className="absolute inset-0 flex items-center justify-center bg-ink/50 text-12 font-bold text-white">
          +{hidden}
        </span>
      )}
    </span>
  ))
}

/**
 * `fold` is a darker shade of `tab`, which makes it look like the tab's shaded back. The ending 33
 * in the first `ground` is an opacity of 20%, so what lies behind that card shows through; the
 * other one is opaque.
 */
const looks = {
  together: {
    tab: '#14babd',
    fold: '#0d8183',
    ground: 'linear-gradient(to bottom left, #69ade433, #56d7da33)',
  },
  gift: { tab: '#584fa8', fold: '#443d83', ground: 'linear-gradient(to right, #e0eaff, #f4e9ff)' },
}
