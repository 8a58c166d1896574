/*
 * Draws grey shapes for a heading and four cards while a strip loads, with a height that depends
 * on the kind of card. The cards are 100 wide and never shrink, so those that don't fit are cut
 * off at the edge.
 */
import { Shimmer } from '../ui/shimmer'

/**
 * Also picks the card component in SuggestionProducts.
 */
export type SuggestionProductCardType = 'normal' | 'mini'

/** The shapes of a strip that is to come. */
export const SuggestionProductsLoading = ({ cardType }: { cardType: SuggestionProductCardType }) => (
  <div role="status" aria-label="Đang tải sản phẩm" className="overflow-hidden pb-8">
    <div className="flex h-44 gap-8 px-16 py-8">
      <Shimmer className="size-28 shrink-0 rounded-8" />
      <Shimmer className="h-28 grow" />
    </div>
    <div className={`flex gap-8 px-16 ${cardType === 'normal' ? 'h-242' : 'h-186'}`}>
      {Array.from({ length: 4 }, (_, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: they are all the same
        <div key={place} className="flex w-100 shrink-0 flex-col gap-8 py-8">
          <Shimmer className="size-100 shrink-0 rounded-8" />
          <Shimmer className="grow rounded-8" />
        </div>
      ))}
    </div>
  </div>
)
