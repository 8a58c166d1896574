/*
 * Shows the rewards as cards in a looping Embla carousel, or as a plain card when there is just
 * one. The parent holds the position: a swipe is reported through onPageChanged, and the segments
 * move when it comes back as initialIndex. One effect listens to Embla, the other scrolls it when
 * the parent's index differs.
 */
import useEmblaCarousel from 'embla-carousel-react'
import { useEffect, useEffectEvent } from 'react'
import type { RewardEntity } from '../../reward-entity'
import { RewardCard } from './reward-card'

interface WidgetRewardCarouselProps {
  rewards: readonly RewardEntity[]
  /** The carousel moves there when it changes. */
  initialIndex: number
  onChangeReward: (reward: RewardEntity, index: number) => void
  onPageChanged: (index: number) => void
}

/** The rewards one by one; several turn in a circle. */
export function WidgetRewardCarousel(props: WidgetRewardCarouselProps) {
  const { rewards, initialIndex, onChangeReward } = props
  const [only] = rewards
  return (
    <div className="pb-8">
      {only && rewards.length === 1 ? (
        <div className="px-16 pb-12">
          <RewardCard reward={only} onChange={() => onChangeReward(only, 0)} />
        </div>
      ) : (
        <Carousel {...props} />
      )}
      <Segments count={rewards.length} current={initialIndex} />
    </div>
  )
}

function Carousel({ rewards, initialIndex, onChangeReward, onPageChanged }: WidgetRewardCarouselProps) {
  const [viewport, carousel] = useEmblaCarousel({ loop: true, duration: 20, startIndex: initialIndex })

  // An effect event sees the latest rewards and index, so the listener needn't be attached anew
  // when they change.
  const report = useEffectEvent((page: number) => {
    // Two rewards lie in the row twice, as snaps 0 to 3; snap 3 gives 3 % 2 = 1, the second
    // reward.
    const index = page % rewards.length
    // Silent when the parent already has this place, as after a scroll it asked for.
    if (index !== initialIndex) onPageChanged(index)
  })
  useEffect(() => {
    const select = () => carousel && report(carousel.selectedScrollSnap())
    carousel?.on('select', select)
    return () => void carousel?.off('select', select)
  }, [carousel])
  useEffect(() => {
    // The remainder lets a copy count as its original: at snap 2 of two rewards, index 0 needs no
    // scroll. The true makes it a jump without animation.
    if (carousel && carousel.selectedScrollSnap() % rewards.length !== initialIndex)
      carousel.scrollTo(initialIndex, true)
  }, [carousel, initialIndex, rewards.length])

  // Two alone don't fill the circle.
  const rounds = rewards.length === 2 ? [0, 1] : [0]
  return (
    <div ref={viewport} className="overflow-hidden">
      <ul className="flex touch-pan-y">
        {rounds.flatMap((round) =>
          rewards.map((reward, index) => (
            <li
              key={`${round} ${reward.campaignId}`}
              aria-hidden={round > 0}
              className="w-9/10 shrink-0 px-4 pb-10"
            >
              <RewardCard reward={reward} onChange={() => onChangeReward(reward, index)} />
            </li>
          )),
        )}
      </ul>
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
        className={`rounded-full transition-[width,background-color] duration-200 ${index === current ? 'w-20 shrink-0 bg-[#f47c7b]' : 'min-w-0 flex-1'}`}
      />
    ))}
  </div>
)
