/*
 * Draws grey blocks in the layout of a loyalty page: a card, four tabs with lines below them, and
 * a row of five cards. The bar on top is the real one, so the title and the way back are there
 * during the wait. Nothing scrolls, and what doesn't fit is cut off. The loading label stands on
 * the first card alone, so the wait is named once.
 */
import { ShimmerContainer } from '@/common/ui/kit/loading-indicators'
import { QeltLoyaltyAppbar } from './qelt-loyalty-appbar'

/** The shapes of a page about the buyer's rank or points that is to come. */
export const LoyaltyShimmer = ({ title = '' }: { title?: string }) => (
  <main className="size-full overflow-hidden bg-white">
    <div className="bg-line">
      <QeltLoyaltyAppbar title={title} />
      <div role="status" aria-label="Đang tải" className="mx-16 mb-12 rounded-8 bg-white p-16">
        <Block className="h-18 w-90" />
        <Block className="mt-4 h-18 w-78" />
        <Block className="mt-12 h-16 w-215" />
        <Block className="mt-22 h-32 w-311" />
      </div>
      <div className="rounded-t-4 bg-white pt-15 pb-20">
        <div className="flex justify-around border-b-2 border-line-strong pb-13">
          {[0, 1, 2, 3].map((tab) => (
            <Block key={tab} className="h-18 w-1/5 max-w-70" />
          ))}
        </div>
        <div className="px-16">
          <Block className="mt-20 h-18 w-288" />
          <Block className="mt-20 h-24 w-200" />
          <Block className="mt-12 h-40 w-200" />
          <Block className="mt-12 h-40 w-256" />
        </div>
      </div>
    </div>
    <div className="h-8 bg-surface" />
    <Block className="m-16 h-22 w-1/2 max-w-175" />
    <div className="flex h-136 gap-8 pl-16 *:shrink-0">
      {[0, 1, 2, 3, 4].map((card) => (
        <Block key={card} className="w-136" />
      ))}
    </div>
  </main>
)

/**
 * The widths given are upper bounds: `max-w-full` shrinks a block to its parent on a narrow phone.
 */
const Block = ({ className }: { className: string }) => (
  <ShimmerContainer
    className={`max-w-full rounded-4 ${className}`}
    color="var(--color-line-strong)"
    highlightColor="var(--color-line)"
  />
)
