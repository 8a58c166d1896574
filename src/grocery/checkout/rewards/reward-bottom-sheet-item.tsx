/*
 * Draws folding cards: a reward with its picture, texts and warning, and a labelled description
 * that opens in the same way. Both take their open state from `useFold` and their tappable line
 * from `FoldHeader`, so each one folds independently of the others. A header without `onTap`
 * becomes a plain block, with neither button nor chevron.
 */
import { type ReactNode, useState } from 'react'
import { ExpandableContainer } from '@/common/ui/kit/expandable-container'
import { FramedImage } from '@/common/ui/kit/framed-image'
import { HtmlView } from '@/common/ui/media/html-view'
import { Icon } from '@/common/ui/media/icon'
import type { CheckoutRewardEntity } from '@/grocery/base/orders/reward-records'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { RewardWarning } from './reward-warning'

interface RewardBottomSheetItemProps {
  reward: CheckoutRewardEntity
  /** The buyer chooses a product, if the order allows it. */
  isPromotionProduct?: boolean
  /** What a tap unfolds. */
  children: ReactNode
}

export function RewardBottomSheetItem({
  reward,
  isPromotionProduct = false,
  children,
}: RewardBottomSheetItemProps) {
  const { isEnabled, warning } = reward
  // Without children the fold is locked shut. The lock is needed besides the missing `onTap`,
  // because the warning below can still be given `toggle`.
  const { isOpen, toggle } = useFold(false, !children)
  // Only a campaign with a product to choose is barred while the order falls short; other rewards
  // can still be unfolded. The warning lies outside the inert block, so it stays readable, but in
  // a barred campaign it gets no tap handler.
  const isBarred = isPromotionProduct && !isEnabled
  return (
    <article className="shrink-0">
      <div
        inert={isBarred}
        className={`rounded-8 border bg-white ${isBarred ? '*:opacity-30' : ''} ${isEnabled ? 'border-surface' : 'border-white'}`}
      >
        <FoldHeader isOpen={isOpen} onTap={children ? toggle : undefined} className="p-12">
          <RewardBottomSheetItemHeader reward={reward} isPromotionProduct={isPromotionProduct} />
        </FoldHeader>
        <ExpandableContainer isExpanded={isOpen} duration={200} easing="ease-in">
          <div className="flex flex-col gap-12 px-12 pb-12">{children}</div>
        </ExpandableContainer>
      </div>
      {warning && !isEnabled && (
        <RewardWarning text={warning} isExpanded={isOpen} onTap={isPromotionProduct ? undefined : toggle} />
      )}
    </article>
  )
}

interface CampaignDescriptionExpandableProps {
  label: string
  /** HTML. */
  description: string
  /** It is open and stays so. */
  isFixed?: boolean
}

export function CampaignDescriptionExpandable({
  label,
  description,
  isFixed = false,
}: CampaignDescriptionExpandableProps) {
  // The flag serves as both first state and lock, so a fixed description starts open and can't be
  // closed.
  const { isOpen, toggle } = useFold(isFixed, isFixed)
  return (
    <div>
      <FoldHeader isOpen={isOpen} onTap={isFixed ? undefined : toggle}>
        <span className="font-bold text-body">{label}</span>
      </FoldHeader>
      <ExpandableContainer isExpanded={isOpen} duration={200} easing="ease-in">
        <HtmlView html={description} className="pt-8 leading-20 text-body" />
      </ExpandableContainer>
    </div>
  )
}

/**
 * `isOpenAtFirst` counts on the first render only, while `isFixed` is looked at on each toggle. A
 * fold that becomes fixed later therefore stays as it was at that moment.
 */
function useFold(isOpenAtFirst: boolean, isFixed: boolean) {
  const [isOpen, setIsOpen] = useState(isOpenAtFirst)
  return { isOpen, toggle: () => !isFixed && setIsOpen(!isOpen) }
}

interface FoldHeaderProps {
  isOpen: boolean
  /** Without it there is nothing to unfold. */
  onTap: (() => void) | undefined
  className?: string
  children: ReactNode
}

const FoldHeader = ({ isOpen, onTap, className = '', children }: FoldHeaderProps) =>
  onTap ? (
    <button
      type="button"
      aria-expanded={isOpen}
      onClick={onTap}
      className={`flex w-full items-center gap-8 text-left ${className}`}
    >
      <span className="min-w-0 grow">{children}</span>
      <Icon
        name="chevronDown"
        className={`size-20 text-muted transition-transform duration-200 ease-in ${isOpen ? '-rotate-180' : ''}`}
      />
    </button>
  ) : (
    <div className={className}>{children}</div>
  )

/**
 * Laid out with spans, because `FoldHeader` may put it inside a button, where HTML allows no block
 * elements such as div.
 */
function RewardBottomSheetItemHeader({
  reward,
  isPromotionProduct,
}: Pick<RewardBottomSheetItemProps, 'reward' | 'isPromotionProduct'>) {
  // The check mark is for enabled rewards that need no choice; a campaign with products to choose
  // from doesn't get it.
  const { products, icon, promotionLabel, shortDescription, isEnabled } = reward
  // The ticked product's picture comes first, then that of the first product. With `||` an empty
  // picture address also falls through to the next; without products the result is undefined.
  const image = products.find(({ isSelected }) => isSelected)?.image || products[0]?.image
  return (
    <span className="flex items-center gap-12">
      <GroceryPicture url={image} alt="" width={60} height={60} fit="cover" className="shrink-0 rounded-4" />
      <span className="flex min-w-0 grow flex-col gap-4">
        <span className="flex items-center gap-4 text-12 text-muted">
          <FramedImage ratio="ZvdsImage11" sizeWidth={14} imageUrl={icon} />
          <HtmlView html={promotionLabel} className="min-w-0" />
          {!isPromotionProduct && isEnabled && <Icon name="check" className="size-16 text-brand" />}
        </span>
        <HtmlView html={shortDescription} className="text-body" />
      </span>
    </span>
  )
}
