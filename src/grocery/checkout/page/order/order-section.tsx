import type { CheckoutInfoEntity } from '@/grocery/base/orders/checkout-info-entity'
import { useProvided } from '@/platform/state/provide'
import { useBloc } from '@/platform/state/use-bloc'
import { SectionDeliveryProducts } from '../../delivery/section-delivery-products'
import { CheckoutReward } from '../../rewards/checkout-reward'
import { CheckoutRewardBloc } from '../../rewards/checkout-reward-bloc'
import { showPromotionProductSelection } from '../../rewards/show-promotion-product-selection'
import { CheckoutBloc } from '../checkout-bloc'
import { changeReward } from './change-reward'
import { editProduct } from './edit-product'

/** What is bought, by deliveries, and what comes with it. */
export function OrderSection({ info }: { info: CheckoutInfoEntity }) {
  const checkout = useProvided(CheckoutBloc)
  const rewards = useProvided(CheckoutRewardBloc)
  const tooltip = useBloc(checkout, { select: (state) => state.tooltip })
  const { deliveryProductsSections: sections = [], rewardInfo } = info
  if (sections.length === 0) return null
  return (
    <>
      {sections.map((section, place) => (
        <SectionDeliveryProducts
          key={section.key}
          section={section}
          isShowEditQuantityTooltip={place === 0 && tooltip === 'editQuantity'}
          onDeliveryTimeSelected={(time) => void checkout.updateStationDeliveryTime(section, time)}
          onDeliveryWarning={(deliveryWarning) => checkout.change({ deliveryWarning })}
          onProductTap={(line) => void editProduct(checkout, line)}
          onChangePromotionProduct={({ campaignId }) => {
            if (campaignId >= 0) void showPromotionProductSelection(rewards, campaignId)
          }}
          onChangeReward={(configId) => {
            const reward = rewardInfo?.rewards.find((other) => other.configId === configId)
            if (reward) void changeReward(checkout, reward)
          }}
        />
      ))}
      <CheckoutReward />
    </>
  )
}
