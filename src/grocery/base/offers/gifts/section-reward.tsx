/*
 * Draws one reward as a group: its condition, its gifts and, if the reward is enabled, a last
 * choice that refuses them. What is ticked is worked out from the reward on each render, and taps
 * go up to the owner, who hands a changed reward back.
 */
import { Choice } from '../choice'
import { ConditionCard } from '../condition-card'
import { ItemProduct } from './item-product'
import type { GiftReward, PromotionProduct } from './promotion-campaign'

interface SectionRewardProps {
  reward: GiftReward
  onChosen: (product: PromotionProduct) => void
  onDeclined: () => void
  /** The buyer has followed a gift's link, and is back. */
  onCameBack: () => void
}

/** One campaign's gifts, of which the buyer takes some or none. */
export function SectionReward({ reward, onChosen, onDeclined, onCameBack }: SectionRewardProps) {
  const { title, condition, isEnabled, enableMsg, products, isMultipleChoice, unreceived } = reward
  const type = isMultipleChoice ? 'multi' : 'single'
  // The refusal is ticked whenever no gift passes this test, not only when `unreceived` is set. So
  // giving back the last of several gifts ticks it as well.
  const isTaken = (product: PromotionProduct) =>
    isEnabled && !unreceived && product.isEnabled && product.isSelected
  return (
    <fieldset className="flex min-w-0 flex-col gap-8 p-16">
      <legend className="contents font-bold text-16">{title}</legend>
      <ConditionCard condition={condition} className="bg-surface p-12" />
      {isEnabled && enableMsg && <p className="text-body">{enableMsg}</p>}
      {products.map((product) => (
        <ItemProduct
          key={product.campaignId}
          product={product}
          isChosen={isTaken(product)}
          type={type}
          onTap={() => onChosen(product)}
          onCameBack={onCameBack}
        />
      ))}
      {isEnabled && (
        <div className="rounded-8 border border-line p-12">
          <Choice type={type} isChosen={!products.some(isTaken)} onTap={onDeclined}>
            Tôi không muốn nhận quà
          </Choice>
        </div>
      )}
    </fieldset>
  )
}
