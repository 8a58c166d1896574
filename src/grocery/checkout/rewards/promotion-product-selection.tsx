/*
 * Draws a campaign's products as a radio list, headed by the option to take none. The choice isn't
 * kept here: a tap goes to the shared `CheckoutRewardBloc` through `select` or `decline`, and the
 * changed reward comes back through the subscription and moves the mark. Nothing here confirms, so
 * a tap alone sends no choice. Only the folding of a long list is local state.
 */
import { useState } from 'react'
import { Radio } from '@/common/ui/input/radio-group'
import { Icon } from '@/common/ui/media/icon'
import type { CheckoutRewardProduct } from '@/grocery/base/orders/reward-records'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { formatCurrencyD } from '@/platform/format/money'
import { useProvided } from '@/platform/state/provide'
import { useBloc } from '@/platform/state/use-bloc'
import { CheckoutRewardBloc } from './checkout-reward-bloc'

interface PromotionProductSelectionProps {
  campaignId: number
  /** Otherwise only the first three are to be seen at first. */
  isShowAll?: boolean
}

/** The products of a campaign, of which the buyer takes one or none. */
export function PromotionProductSelection({ campaignId, isShowAll = false }: PromotionProductSelectionProps) {
  const rewards = useProvided(CheckoutRewardBloc)
  // A tick builds a new map but keeps the other campaigns' entries, so a tap in one campaign
  // leaves the value selected for another as it was.
  const reward = useBloc(rewards, { select: (state) => state.rewardsByCampaignId.get(campaignId) })
  const [isExpanded, setIsExpanded] = useState(isShowAll)
  // A campaign the bloc doesn't hold counts as one without products: only the legend is drawn.
  const { products = [], unReceiveReward = false } = reward ?? {}
  // A refusal marks the first option and a ticked product marks its own row. When neither holds
  // this is undefined and no option is marked.
  const chosen = unReceiveReward ? '' : products.find(({ isSelected }) => isSelected)?.id
  const shown = isExpanded ? products : products.slice(0, shownAtFirst)
  return (
    <fieldset className="flex min-w-0 flex-col">
      <legend className="pb-8 font-bold">Danh sách sản phẩm ưu đãi</legend>
      {products.length > 0 && (
        <Radio isChosen={chosen === ''} onChoose={() => rewards.decline(campaignId)} className={row}>
          Tôi không muốn mua thêm
        </Radio>
      )}
      {shown.map((product) => (
        <Radio
          key={product.id}
          isChosen={product.id === chosen}
          onChoose={() => rewards.select(product)}
          className={row}
        >
          <Product {...product} />
        </Radio>
      ))}
      {products.length > shownAtFirst && !isShowAll && (
        <button
          type="button"
          onClick={() => setIsExpanded(!isExpanded)}
          className="flex items-center justify-center gap-4 py-8 font-bold text-muted"
        >
          <Icon name="chevronDown" className={`size-16 ${isExpanded ? 'rotate-180' : ''}`} />
          {isExpanded ? 'Thu gọn' : 'Xem thêm'}
        </button>
      )}
    </fieldset>
  )
}

/**
 * Both the cut and the button depend on this number and have to agree, or products could be hidden
 * with no way to unfold them. Three products need no button; with five, it reveals two.
 */
const shownAtFirst = 3
const row = 'items-center gap-12 py-8'

const Product = ({ image, productName, price, finalPrice, promotionLabel }: CheckoutRewardProduct) => (
  <span className="flex items-center gap-12">
    <GroceryPicture url={image} alt="" width={60} height={60} fit="cover" className="shrink-0 rounded-4" />
    <span className="flex min-w-0 flex-col gap-2">
      <span className="truncate text-body">{productName}</span>
      <span className="flex items-baseline gap-8">
        <b>{formatCurrencyD(finalPrice)}</b>
        <span className="truncate text-12 text-muted">{promotionLabel}</span>
      </span>
      <s className="text-12 text-faint">{formatCurrencyD(price)}</s>
    </span>
  </span>
)
