/*
 * Shows the reward section of the checkout, or nothing while the bloc has no suggestions. Plain
 * messages come first, then the normal reward's message, then one campaign with its products. The
 * link in the heading and the campaign's skip tile both open the same sheet, which is handed the
 * same bloc.
 */
import { useProvided } from '@/platform/state/provide'
import { useBloc } from '@/platform/state/use-bloc'
import { CheckoutRewardBloc } from './checkout-reward-bloc'
import { CheckoutRewardItem } from './checkout-reward-item'
import { CheckoutRewardMessageSuggestion } from './checkout-reward-message-suggestion'
import { showRewardDetail } from './show-reward-detail'

/** What the order brings besides its goods, and what it could still bring. */
export function CheckoutReward() {
  const rewards = useProvided(CheckoutRewardBloc)
  // Only `load` replaces this part of the state. A tick leaves the same object in place, so the
  // campaign below is drawn as it was when last loaded.
  const suggestions = useBloc(rewards, { select: (state) => state.suggestions })
  if (!suggestions) return null
  const { rewardInfo, messages, normalReward, promotionProduct } = suggestions
  const showAll = () => void showRewardDetail(rewards, rewardInfo)
  return (
    <section className="flex flex-col gap-12 bg-white py-16">
      <div className="flex items-center justify-between gap-16 px-16">
        <h2 className="truncate text-12 font-medium text-muted uppercase">{rewardInfo.title}</h2>
        {rewardInfo.rewards.length > 0 && (
          <button type="button" onClick={showAll} className="-m-8 shrink-0 p-8 text-info">
            {rewardInfo.seeMore}
          </button>
        )}
      </div>
      {messages.map(
        ({ message, icon }) =>
          message && icon && <CheckoutRewardMessageSuggestion key={message} message={message} icon={icon} />,
      )}
      {normalReward && (
        <CheckoutRewardMessageSuggestion message={normalReward.messageSuggest} icon={normalReward.icon} />
      )}
      {promotionProduct && (
        <CheckoutRewardItem key={promotionProduct.campaignId} reward={promotionProduct} onSkip={showAll} />
      )}
    </section>
  )
}
