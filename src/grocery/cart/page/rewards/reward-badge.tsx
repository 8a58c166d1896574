/*
 * Draws a gift icon with the number of selected reward products on it, taken from the saved
 * rewards.
 */
import { selectedProductsQuantity } from '@/grocery/base/cart/reward-entity'
import { savedRewards } from '@/grocery/base/cart/saved-rewards'
import { GiftIcon } from '@/grocery/base/ui/gift-icon'
import { useBloc } from '@/platform/state/use-bloc'

/** How many gifts come with the order. */
export function RewardBadge() {
  const count = useBloc(savedRewards, { select: ({ rewards }) => selectedProductsQuantity(rewards) })
  // With nothing selected the badge is left out altogether, rather than showing a zero.
  if (count < 1) return null
  return (
    <span role="img" aria-label={`${count} quà tặng`} className="relative text-body">
      <GiftIcon className="size-20" />
      <span className="absolute -top-4 left-12 flex h-18 min-w-18 items-center justify-center rounded-full bg-brand px-2 text-12 text-white">
        {count}
      </span>
    </span>
  )
}
