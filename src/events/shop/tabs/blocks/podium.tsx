/*
 * Shows three products as a podium, from the second on the left to the third on the right. The
 * columns are equally wide and aligned at the bottom, so the winner stands out by being taller,
 * not wider. Each place is a card that opens its product, with the rank laid over the corner of
 * the picture.
 */
import { ScaledToFit } from '@/common/ui/dialog/scaled-to-fit'
import { formatCurrencyD } from '@/platform/format/money'
import type { ShopProduct } from '../../base/shop-products'
import { BlockTitle } from './block-title'
import { CardFrame } from './card-frame'
import { CardPicture } from './card-picture'

interface PodiumProps {
  title: string
  products: readonly ShopProduct[]
}

/** The three best sellers, with the first in the middle. Fewer than three are no podium. */
export function Podium({ title, products: [first, second, third] }: PodiumProps) {
  // With one or two products the whole section is left out, its title included. The block around
  // it folds away for an empty list, not for this case. Products after the third are ignored.
  if (!first || !second || !third) return null
  return (
    <section aria-label={title || 'Bộ sưu tập'} className="mb-8 bg-white pb-16">
      <BlockTitle>{title || 'Bộ sưu tập'}</BlockTitle>
      <ul className="grid grid-cols-3 items-end gap-16 px-16">
        <Place
          product={second}
          rank="TOP 2"
          badge="bg-linear-to-br from-[#f4a66e] to-[#ee6c0e] to-90% text-white"
        />
        <Place
          product={first}
          rank="TOP 1"
          badge="bg-linear-to-br from-[#fff2c2] to-[#ffc600] to-90% text-[#997600]"
          isFirst
        />
        <Place product={third} rank="TOP 3" badge="bg-[#a64b09] text-white" />
      </ul>
    </section>
  )
}

interface PlaceProps {
  product: ShopProduct
  rank: string
  /** The classes of its ground and letters. */
  badge: string
  /**
   * Adds height to the winner: 12 above the name instead of 4 lifts its card 8 over its
   * neighbours.
   */
  isFirst?: boolean
}

/**
 * The name takes 32, two lines of 16, even if it is short. Otherwise a long name could make
 * another card as tall as the winner's.
 */
const Place = ({ product, rank, badge, isFirst = false }: PlaceProps) => (
  <li className="min-w-0">
    <CardFrame product={product} className="border-transparent shadow-[0_1px_4px_#00000026]">
      <CardPicture product={product} />
      <span
        className={`absolute top-0 left-0 rounded-tl-8 rounded-br-8 px-8 py-2 text-12 font-bold ${badge}`}
      >
        {rank}
      </span>
      <div className={`px-6 pb-8 ${isFirst ? 'pt-12' : 'pt-4'}`}>
        <h3 className="line-clamp-2 h-32 text-12 leading-16 text-ink">{product.name}</h3>
        <p className="flex w-fit max-w-full text-14 leading-20 font-bold text-brand">
          <ScaledToFit>{formatCurrencyD(product.finalPrice)}</ScaledToFit>
        </p>
      </div>
    </CardFrame>
  </li>
)
