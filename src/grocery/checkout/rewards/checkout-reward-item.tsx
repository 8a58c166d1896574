/*
 * Shows a suggested campaign as a message above a sideways scrolling row of its products. A tap on
 * a product's plus button ticks it in the shared `CheckoutRewardBloc` at once and confirms 300 ms
 * later, so the buyer needs no further step. What is drawn comes from the `reward` prop, while the
 * check for repeated taps reads the bloc's current state.
 */
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import type { CheckoutRewardEntity, CheckoutRewardProduct } from '@/grocery/base/orders/reward-records'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { formatCurrencyD } from '@/platform/format/money'
import { useProvided } from '@/platform/state/provide'
import { after } from '@/platform/time/timer'
import { CheckoutRewardBloc } from './checkout-reward-bloc'
import { CheckoutRewardMessageSuggestion } from './checkout-reward-message-suggestion'

interface CheckoutRewardItemProps {
  reward: CheckoutRewardEntity
  /** The buyer wants to see the other rewards. */
  onSkip: () => void
}

/** A campaign with the products of which the buyer can take one. */
export function CheckoutRewardItem({ reward, onSkip }: CheckoutRewardItemProps) {
  const rewards = useProvided(CheckoutRewardBloc)
  const { products, campaignId, isEnabled, messageSuggest, icon } = reward

  const add = (product: CheckoutRewardProduct) => {
    // Read from the bloc, because `reward` belongs to the suggestion made at load and doesn't
    // learn of later ticks. If 'a' is tapped twice, the first tap ticks it and the second finds it
    // ticked and stops, so one confirmation goes out. Tapping 'b' instead goes on and takes the
    // tick from 'a'.
    const ticked = rewards.state.rewardsByCampaignId.get(campaignId)?.products
    // The second tap of two quick ones.
    if (ticked?.some(({ id, isSelected }) => isSelected && id === product.id)) return
    rewards.select(product)
    // The confirmation covers the ticks of all campaigns in the bloc, not just this one. The bloc
    // may be disposed of while the timer runs; then nothing is sent.
    after(300, () => !rewards.isDisposed && rewards.confirm())
  }

  // Without products only the message remains. The tile that leads to the other rewards needs at
  // least two products.
  return (
    <div>
      <CheckoutRewardMessageSuggestion message={messageSuggest} icon={icon} />
      {products.length > 0 && (
        <ul className="flex gap-8 overflow-x-auto overscroll-x-contain px-16 pt-12 pb-4 [scrollbar-width:none]">
          {products.map((product) => (
            <li key={product.id} className="flex w-[80%] max-w-320 shrink-0">
              <CheckoutPromotionProductItem
                product={product}
                isEnabled={isEnabled}
                onAdd={() => add(product)}
              />
            </li>
          ))}
          {products.length > 1 && (
            <li className="flex shrink-0">
              <button
                type="button"
                onClick={onSkip}
                className="w-64 rounded-8 border border-brand-line bg-brand-tint px-4 text-center text-12 font-bold text-brand"
              >
                Xem ưu đãi khác
              </button>
            </li>
          )}
        </ul>
      )}
    </div>
  )
}

interface CheckoutPromotionProductItemProps {
  product: CheckoutRewardProduct
  /** The order meets the campaign's condition. */
  isEnabled: boolean
  onAdd: () => void
}

/**
 * A product the order doesn't qualify for yet stays visible but can't be used: `inert` keeps focus
 * and clicks out, and the add button isn't rendered. The fading applies to the children, so the
 * tile's white ground and shadow keep their full strength.
 */
const CheckoutPromotionProductItem = ({ product, isEnabled, onAdd }: CheckoutPromotionProductItemProps) => (
  <div
    inert={!isEnabled}
    className={`flex w-full items-center gap-12 rounded-8 bg-white p-12 shadow-[0_1px_2px_rgb(15_30_41/12%),0_0_4px_rgb(15_30_41/12%)] ${isEnabled ? '' : '*:opacity-20'}`}
  >
    <GroceryPicture
      url={product.image}
      alt=""
      width={48}
      height={48}
      fit="cover"
      className="shrink-0 rounded-4"
    />
    <div className="min-w-0 grow">
      <p className="truncate text-body">{product.productName}</p>
      <p className="mt-4 flex items-baseline gap-4 truncate text-11">
        <b className="text-14">{formatCurrencyD(product.finalPrice)}</b>
        <s className="text-faint">{formatCurrencyD(product.price)}</s>
        <span className="text-muted">{product.promotionLabel}</span>
      </p>
      {product.messageStock && <p className="mt-4 truncate text-12 text-muted">{product.messageStock}</p>}
    </div>
    {isEnabled && (
      <button
        type="button"
        aria-label={`Thêm ${product.productName}`}
        onClick={onAdd}
        className="flex size-28 shrink-0 items-center justify-center self-end rounded-4 bg-brand text-white"
      >
        <ZVResourceImage image="icon16_circle_plus" width={16} height={16} iconColor="white" />
      </button>
    )}
  </div>
)
