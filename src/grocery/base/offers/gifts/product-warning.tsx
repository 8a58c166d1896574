/*
 * Folds the full condition under its short form. The whole block is one button, so a tap on the
 * unfolded text closes it too, and the HTML gets no link handler here.
 */
import { useState } from 'react'
import { ExpandableContainer } from '@/common/ui/kit/expandable-container'
import { HtmlView } from '@/common/ui/media/html-view'
import { Icon } from '@/common/ui/media/icon'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import type { ProductBuyTogetherCondition } from '../../goods/reward-cart-product'

interface ProductWarningProps {
  /**
   * Title and content are drawn without a check for empty ones; `ItemProduct` renders the warning
   * only when both are filled.
   */
  condition: ProductBuyTogetherCondition
  shortCondition: string
}

/** What is missing for a gift, in short; a tap tells all of it. */
export function ProductWarning({ condition: { title, content }, shortCondition }: ProductWarningProps) {
  // Text, arrow and `aria-expanded` all follow this one value, so they can't disagree. It starts
  // closed whenever the warning is mounted anew.
  const [isExpanded, setIsExpanded] = useState(false)
  return (
    <button
      type="button"
      data-testid="promotion_condition_label"
      aria-expanded={isExpanded}
      onClick={() => setIsExpanded(!isExpanded)}
      className="mt-12 block w-full border-t border-line pt-8 text-left"
    >
      <span className="flex items-center gap-8 text-warning">
        <ZVResourceImage image="icon12_warning_solid" width={12} height={12} />
        {shortCondition}
      </span>
      <ExpandableContainer isExpanded={isExpanded} duration={200} easing="ease">
        <b className="mt-8">{title}</b>
        <HtmlView html={content} className="mt-4 text-body" />
      </ExpandableContainer>
      <Icon
        name="chevronDown"
        className={`mx-auto mt-4 size-16 text-muted transition-transform duration-200 ease-in ${isExpanded ? 'rotate-180' : ''}`}
      />
    </button>
  )
}
