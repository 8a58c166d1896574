/*
 * Shows a condition as a title row that folds its HTML content in and out. The fold is local
 * state, so a card starts closed and opens by itself. The button's `after` layer stretches over
 * the whole card, so a tap on the unfolded text folds it again, while links in the HTML are lifted
 * above that layer and go to `goToUrl`.
 */
import { useState } from 'react'
import { ExpandableContainer } from '@/common/ui/kit/expandable-container'
import { HtmlView } from '@/common/ui/media/html-view'
import { Icon } from '@/common/ui/media/icon'
import type { ProductBuyTogetherCondition } from '../goods/reward-cart-product'
import { goToUrl } from '../links/go-to-url'

interface ConditionCardProps {
  condition: ProductBuyTogetherCondition
  /** Its ground and space. */
  className: string
}

/** What a campaign asks for, in a line that unfolds. */
export function ConditionCard({ condition: { title, content }, className }: ConditionCardProps) {
  const [isExpanded, setIsExpanded] = useState(false)
  // Both have to be empty for the card to vanish: content without a title still gives a row with
  // the arrow. The check comes after `useState` because hooks must run on every render.
  if (title === '' && content === '') return null
  return (
    <div className={`relative rounded-8 ${className}`}>
      <button
        type="button"
        aria-expanded={isExpanded}
        onClick={() => setIsExpanded(!isExpanded)}
        className="flex w-full items-center gap-8 text-left font-bold after:absolute after:inset-0"
      >
        <span className="min-w-0 grow">{title}</span>
        <Icon
          name="chevronDown"
          className={`size-16 transition-transform duration-200 ease-in ${isExpanded ? 'rotate-180' : ''}`}
        />
      </button>
      <ExpandableContainer isExpanded={isExpanded} duration={200} easing="ease">
        <HtmlView
          html={content}
          onLinkTap={(link) => void goToUrl(link)}
          className="mt-8 border-t border-line pt-8 text-body [&_a]:relative [&_a]:z-1"
        />
      </ExpandableContainer>
    </div>
  )
}
