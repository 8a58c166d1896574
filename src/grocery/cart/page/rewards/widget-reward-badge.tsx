/*
 * Puts the number of selected reward products, read from the saved rewards, on a gift icon.
 */
import { GiftIcon } from '@/grocery/shared/kit/gift-icon'
import { useBloc } from '@/platform/state/use-bloc'
import { selectedProductsQuantity } from '../../reward-entity'
import { savedRewards } from '../../saved-rewards'

/** How many gifts come with the order. */
export function WidgetRewardBadge() {
  const count = useBloc(savedRewards, { select: ({ rewards }) => selectedProductsQuantity(rewards) })
  // An order without gifts gets no icon either, so the place where the badge stands has to do
  // without it.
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
