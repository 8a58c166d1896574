/*
 * Shows the rewards as cards with a bar of segments below that marks the current one. A single
 * reward is a plain card; otherwise EndlessCarousel turns them. The position isn't kept here: a
 * move is reported through onPageChanged, and the parent has to hand it back as initialIndex, or
 * the bar stays where it was.
 */
import { EndlessCarousel } from '@/common/ui/scroll/endless-carousel'
import type { RewardEntity } from '@/grocery/base/cart/reward-entity'
import { RewardCard } from './reward-card'

interface RewardCarouselProps {
  rewards: readonly RewardEntity[]
  /** The carousel moves there when it changes. */
  initialIndex: number
  /**
   * The index is the place in rewards, so a single one is reported with 0.
   */
  onChangeReward: (reward: RewardEntity, index: number) => void
  onPageChanged: (index: number) => void
}

/** The rewards one by one; several turn in a circle. */
export function RewardCarousel({
  rewards,
  initialIndex,
  onChangeReward,
  onPageChanged,
}: RewardCarouselProps) {
  // Undefined for an empty list, which then takes the carousel branch.
  const [only] = rewards
  return (
    <div className="pb-8">
      {only && rewards.length === 1 ? (
        <div className="px-16 pb-12">
          <RewardCard reward={only} onChange={() => onChangeReward(only, 0)} />
        </div>
      ) : (
        <EndlessCarousel items={rewards} index={initialIndex} onIndexChange={onPageChanged}>
          {(reward, index) => (
            <div className="pb-10">
              <RewardCard reward={reward} onChange={() => onChangeReward(reward, index)} />
            </div>
          )}
        </EndlessCarousel>
      )}
      <Segments count={rewards.length} current={initialIndex} />
    </div>
  )
}

/** Where in the row of rewards the buyer is. */
const Segments = ({ count, current }: { count: number; current: number }) => (
  <div
    aria-hidden="true"
    className={`mx-auto flex h-6 overflow-hidden rounded-full ${count > 1 ? 'w-80 bg-white' : 'w-20'}`}
  >
    {Array.from({ length: count }, (_, index) => (
      <span
        // biome-ignore lint/suspicious/noArrayIndexKey: a segment is its place
        key={index}
        className={`rounded-full transition-[width,background-color] duration-200 ${index === current ? 'w-20 shrink-0 bg-brand-line' : 'min-w-0 flex-1'}`}
      />
    ))}
  </div>
)
