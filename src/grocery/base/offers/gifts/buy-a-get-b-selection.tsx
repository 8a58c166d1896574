/*
 * Shows the gift sheet over a cubit of its own, which holds the rewards and the choice, while the
 * component renders them and passes taps on. Gifts handed in are shown at once and confirmed
 * without a request; otherwise the campaigns are fetched when the sheet opens. A confirmation that
 * succeeds ends in the `finished` signal, which closes the sheet with a result.
 */
import { useEffect } from 'react'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import type { ResultOf } from '@/grocery/base/grocery-pages'
import { useClose } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import { cartNotices } from '../../cart/cart-notices'
import { MainButton } from '../../ui/main-button'
import { OfferSheet } from '../offer-sheet'
import { BuyAGetBCubit } from './buy-a-get-b-cubit'
import { BuyAGetBError } from './buy-a-get-b-error'
import type { GiftReward } from './promotion-campaign'
import { SectionReward } from './section-reward'

interface BuyAGetBSelectionProps {
  /** Whose gifts are asked for. */
  campaignIds?: readonly number[]
  /** In their place, gifts that are known already. */
  rewards?: readonly GiftReward[]
}

/** Lets the buyer choose the gifts that come with the cart, or refuse them. */
export default function BuyAGetBSelection({ campaignIds = [], rewards = [] }: BuyAGetBSelectionProps) {
  const gifts = useOwnBloc(() => new BuyAGetBCubit(rewards))
  const isAtHand = rewards.length > 0
  // Runs again when the buyer is back from a gift's link. With gifts at hand it does nothing, so
  // no answer replaces them or the choice made on them.
  const load = () => {
    if (!isAtHand) void gifts.fetchByCampaignIds(campaignIds)
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each sheet
  useEffect(load, [gifts])
  const close = useClose<ResultOf<'BuyAGetBSelection'>>()
  // An empty message still closes the sheet and merely leaves out the notice; `confirm` sends one
  // when nothing was changed.
  useSignal(gifts.finished, (message) => {
    close({ changedSelection: gifts.state.changedSelection })
    if (message) cartNotices.send({ type: 'success', message })
  })

  const state = useBloc(gifts)
  // After a failed confirmation there may be no `errorInfo`. The button then falls back to "Xác
  // nhận", as `changedSelection` is still true, and a tap tries again.
  const caption = state.content === 'error' ? state.errorInfo?.action.label : ''
  return (
    <OfferSheet title="Ưu đãi tặng kèm">
      {state.content === 'loading' ? (
        <CentredSpinner />
      ) : (
        <>
          <div className="min-h-0 grow divide-y divide-line overflow-y-auto overscroll-contain">
            {state.content === 'error' ? (
              <BuyAGetBError errorInfo={state.errorInfo} />
            ) : (
              state.rewards.map((reward, index) => (
                <SectionReward
                  key={reward.configId || index}
                  reward={reward}
                  onChosen={({ campaignId }) => gifts.handleSelectedProduct(index, campaignId)}
                  onDeclined={() => gifts.handleUnreceivedProduct(index)}
                  onCameBack={load}
                />
              ))
            )}
          </div>
          <div className="shrink-0 border-t border-line px-16 py-8">
            <MainButton
              text={caption || (state.changedSelection ? 'Xác nhận' : 'Đã hiểu')}
              isLoading={state.isConfirming}
              onPressed={() => (isAtHand ? gifts.confirmWithoutFetch() : void gifts.confirm(campaignIds))}
            />
          </div>
        </>
      )}
      {state.isRefreshing && (
        <div className="pointer-events-none absolute inset-0">
          <CentredSpinner />
        </div>
      )}
    </OfferSheet>
  )
}
