/*
 * Draws grey shapes where a sale's page will be, so that little moves when the real content comes.
 * One layout, the buyer's kept one or a default, shapes the cards under either sale, while the
 * sale decides the order of the blocks above them. The cards can also be used alone, singly or as
 * a list, by views that have their own surroundings. Heights come from tables by sale, which have
 * to change together with the real cards.
 */
import { ShimmerContainer } from '@/common/ui/kit/loading-indicators'
import type { Sale } from '../../base/products/sale-api'
import { keptOf, type SaleLayout } from '../sale-state'
import { saleGround } from './sale-ground'

export interface LoadingCardProps {
  sale: Sale
  layout: SaleLayout
  /** Deals that sell have a bar, coming ones a button. */
  isSelling?: boolean
}

/** Holds the place of a deal's card, as high as the card will be. */
export function LoadingCard({ sale, layout, isSelling = true }: LoadingCardProps) {
  // In a grid the picture is a square as wide as the card, and only the part below it has a fixed
  // height. In a list the whole card is fixed and the picture takes its inner height: 136 less
  // twice the padding of 8 leaves a square of 120 for a flash sale.
  const isGrid = layout === 'grid'
  return (
    <div
      className={`overflow-hidden rounded-8 bg-white ${isGrid ? '' : `flex gap-8 p-8 ${listHeights[sale]}`}`}
    >
      <Shape className={isGrid ? 'aspect-square w-full' : 'aspect-square h-full shrink-0 rounded-4'} />
      <div
        className={`flex min-w-0 grow flex-col gap-4 overflow-hidden ${isGrid ? `px-8 pt-8 ${gridHeights[sale][isSelling ? 0 : 1]}` : ''}`}
      >
        {sale === 'flash' ? (
          <div className="grid grid-cols-3 gap-4">
            {places(3).map((place) => (
              <Shape key={place} className="h-24 rounded-4" />
            ))}
          </div>
        ) : (
          <Shape className="h-20 w-74 rounded-10" />
        )}
        {isSelling && <Shape className="h-16 rounded-10" />}
        <Shape className="h-12 rounded-4" />
        <Shape className="h-12 w-7/10 rounded-4" />
        <Shape className="h-22 w-1/2 rounded-4" />
        {!isSelling && <Shape className="mt-auto mb-8 h-32 rounded-4" />}
      </div>
    </div>
  )
}

interface LoadingCardsProps extends LoadingCardProps {
  count: number
}

/**
 * Everything but the count goes on to each card, so the columns and the cards can't disagree about
 * the layout.
 */
export const LoadingCards = ({ count, ...card }: LoadingCardsProps) => (
  <div className={`grid gap-8 px-16 ${card.layout === 'grid' ? 'grid-cols-2' : ''}`}>
    {places(count).map((place) => (
      <LoadingCard key={place} {...card} />
    ))}
  </div>
)

interface SaleLoadingProps {
  sale: Sale
  /** That of the link by which the page was opened. */
  categoryId: number
}

/** Holds the place of a sale's page below its app bar, with cards of the form that the buyer chose last. */
export function SaleLoading({ sale, categoryId }: SaleLoadingProps) {
  // A kept choice wins. Without one, category 0 gives a grid and any other category a list.
  const layout = keptOf(sale).layout() ?? (categoryId === 0 ? 'grid' : 'list')
  const cards = <LoadingCards sale={sale} layout={layout} count={4} />
  return (
    <div role="status" aria-label="Đang tải" className="min-h-0 grow overflow-hidden">
      {sale === 'flash' ? (
        <>
          <div className={`pt-10 pb-32 ${saleGround}`}>
            <div className="flex h-50 gap-24 px-16">
              {places(4).map((place) => (
                <div key={place} className="flex w-80 shrink-0 flex-col items-center justify-center gap-12">
                  <Shape className="h-8 w-38 rounded-4" />
                  <Shape className="h-8 w-58 rounded-4" />
                </div>
              ))}
            </div>
            <LoadingBanner />
          </div>
          <LoadingCategories />
          {cards}
        </>
      ) : (
        <>
          <LoadingCategories />
          <LoadingBanner />
          <div className="flex justify-center gap-8 py-14">
            <Shape className="h-24 w-78 rounded-12" />
            <Shape className="h-24 w-78 rounded-12" />
          </div>
          {cards}
        </>
      )}
    </div>
  )
}

/**
 * The same ratio as usualBannerRatio, written out because Tailwind finds only class names that
 * stand whole in the source. Change both together, or the page jumps when the banner takes over.
 */
const LoadingBanner = () => (
  <div className="px-16">
    <Shape className="aspect-[750/190] rounded-6" />
  </div>
)

/**
 * Seven tiles of 80 with gaps of 8 are 608 wide before the padding; what a narrower screen can't
 * show is cut off, not wrapped.
 */
const LoadingCategories = () => (
  <div className="flex h-106 gap-8 overflow-hidden bg-surface px-16 py-8">
    {places(7).map((place) => (
      <div key={place} className="flex w-80 shrink-0 flex-col items-center gap-12 rounded-8 bg-white pt-12">
        <Shape className="size-24 rounded-4" />
        <Shape className="h-10 w-48 rounded-8" />
      </div>
    ))}
  </div>
)

const Shape = ({ className }: { className: string }) => (
  <ShimmerContainer className={className} highlightColor="#eee" />
)

/**
 * Whole class names for the same reason: one put together from a number would get no style.
 */
const listHeights = { flash: 'h-136', daily: 'h-126' } as const

/** Below the picture, of deals that sell and of coming ones. */
const gridHeights = { flash: ['h-142', 'h-170'], daily: ['h-128', 'h-162'] } as const

/**
 * Numbers from 0 that serve as keys: places(3) gives 0, 1, 2. The places never change order, so an
 * index is enough.
 */
const places = (count: number) => Array.from({ length: count }, (_, place) => place)
