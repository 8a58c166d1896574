/*
 * Shows the rewards that come with the cart as a band with a message above a carousel, and folds
 * it away when there are none. The saved rewards are filtered against the cart's products, and the
 * page state then picks the one in sight, which also sets message and background. A swipe writes
 * the page state, a tap on a card's button goes to chooseReward, and a RewardPageChanged moment
 * returns to the start.
 */
import { useState } from 'react'
import { ExpandableContainer } from '@/common/ui/kit/expandable-container'
import { HtmlView } from '@/common/ui/media/html-view'
import type { CartProduct } from '@/grocery/base/cart/cart-product'
import { isBuyTogether, type RewardEntity } from '@/grocery/base/cart/reward-entity'
import { savedRewards } from '@/grocery/base/cart/saved-rewards'
import { GiftIcon } from '@/grocery/base/ui/gift-icon'
import { showOGBottomSheet } from '@/grocery/base/ui/show-og-bottom-sheet'
import { useProvided } from '@/platform/state/provide'
import { useBloc, useSignal } from '@/platform/state/use-bloc'
import { CartBloc } from '../cart-bloc'
import { SaleOffIcon } from '../cart-icons'
import { chooseReward } from './choose-reward'
import { DetailListProductSaleOffPage } from './detail-list-product-sale-off-page'
import { shownProduct } from './reward-card'
import { RewardCarousel } from './reward-carousel'

/** What the ticked products bring, on top of the cart. */
export function RewardPhase2() {
  const cart = useProvided(CartBloc)
  const products = useBloc(cart, { select: (state) => state.products })
  const saved = useBloc(savedRewards, { select: (state) => state.rewards.rewards })
  const rewards = displayedRewards(saved, products)
  // The -1 stands for no campaign: the search below then finds nothing and the index decides.
  const [page, setPage] = useState({ index: 0, campaignId: -1 })
  useSignal(cart.moments, ({ kind }) => {
    if (kind === 'RewardPageChanged') setPage({ index: 0, campaignId: -1 })
  })

  // The same reward stays in sight when others come or go.
  const found = rewards.findIndex((reward) => shownProduct(reward)?.campaignId === page.campaignId)
  // With A, B, C and C in sight at 2, losing A leaves C found at 1. Losing C instead gives min(2,
  // 1), the last place. An empty list gives -1, so reward is undefined and the container closes.
  const index = found < 0 ? Math.min(page.index, rewards.length - 1) : found
  const reward = rewards[index]
  return (
    <ExpandableContainer isExpanded={reward !== undefined}>
      {reward && (
        <section
          aria-label="Quà tặng và ưu đãi"
          className={isBuyTogether(reward) ? 'bg-warning-tint' : 'bg-linear-to-r from-[#e0eaff] to-[#f4e9ff]'}
        >
          <RewardMessage reward={reward} />
          <RewardCarousel
            rewards={rewards}
            initialIndex={index}
            onChangeReward={(changed) => void chooseReward(cart, changed)}
            onPageChanged={(next) => setPage({ index: next, campaignId: campaignOf(rewards[next]) })}
          />
        </section>
      )}
    </ExpandableContainer>
  )
}

/**
 * Reads the id from the shown product, as the search above does; the two have to match for a
 * reward to be found again.
 */
const campaignOf = (reward?: RewardEntity) => (reward && shownProduct(reward)?.campaignId) ?? -1

/** Without those that stand with their product in the list; none in an empty cart. */
function displayedRewards(
  rewards: readonly RewardEntity[],
  products: readonly CartProduct[],
): readonly RewardEntity[] {
  if (products.length === 0) return []
  // One product of the same campaign is enough to leave the reward out.
  return rewards.filter((reward) =>
    products.every(({ offersInfo }) => offersInfo.campaignId !== reward.campaignId),
  )
}

function RewardMessage({ reward }: { reward: RewardEntity }) {
  const isTogether = isBuyTogether(reward)
  const Sign = isTogether ? SaleOffIcon : GiftIcon
  // openDetails doesn't look at which link was tapped, so a link within the message itself opens
  // the same sheet.
  const details = isTogether && reward.message ? '<a href="#"> Xem chi tiết</a>' : ''
  const openDetails = () =>
    void showOGBottomSheet(<DetailListProductSaleOffPage reward={reward} />, {
      label: 'Chương trình mua sản phẩm ưu đãi',
    })
  return (
    <div className="flex items-start gap-8 px-16 pt-12 pb-8">
      <Sign className={`size-18 ${isTogether ? 'text-brand' : 'text-[#6258bc]'}`} />
      <HtmlView
        html={reward.message + details}
        onLinkTap={isTogether ? openDetails : undefined}
        className="min-w-0 text-body"
      />
    </div>
  )
}
