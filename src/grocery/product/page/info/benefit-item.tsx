/*
 * Draws one benefit as a list row, which is plain when there is nothing to unfold and a button
 * with a list under it otherwise. The open state lives in the row itself and starts closed.
 */
import { useState } from 'react'
import { Badge } from '@/common/ui/kit/badge'
import { ExpandableContainer } from '@/common/ui/kit/expandable-container'
import { Icon } from '@/common/ui/media/icon'
import type { Benefit } from '@/grocery/base/goods/product-detail'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'

/** One thing that speaks for the product. What there is to say about it unfolds with a tap. */
export function BenefitItem({ benefit }: { benefit: Benefit }) {
  const { iconUrl, text, label, itemDropdown } = benefit
  // Asked for before the early return below, as hooks must run in the same order even if a reload
  // brings or takes away the dropdown. The rows are keyed by place, so an open one stays open at
  // its place after a reload.
  const [isOpen, setIsOpen] = useState(false)
  // A fragment without a wrapper, so that the same content fits straight into the list item or
  // into the button.
  const row = (
    <>
      <GroceryPicture url={iconUrl} placeholder={null} width={24} height={24} className="shrink-0" />
      <span className="min-w-0 grow text-body">
        {text} {label.text && <Badge {...label} className="align-middle" />}
      </span>
    </>
  )
  // With no lines to unfold there is no button, and so nothing that looks or reads as if it could
  // be tapped.
  if (itemDropdown.length === 0) return <li className="flex items-center gap-12">{row}</li>
  return (
    <li>
      <button
        type="button"
        aria-expanded={isOpen}
        onClick={() => setIsOpen(!isOpen)}
        className="relative flex w-full items-center gap-12 text-left after:absolute after:-inset-6"
      >
        {row}
        <Icon
          name="chevronDown"
          className={`size-16 text-muted transition-transform duration-300 ${isOpen ? 'rotate-180' : ''}`}
        />
      </button>
      <ExpandableContainer isExpanded={isOpen}>
        <ul className="flex list-disc flex-col gap-4 pt-8 pl-52 text-muted marker:text-faint">
          {itemDropdown.map((item) => (
            <li key={item}>{item}</li>
          ))}
        </ul>
      </ExpandableContainer>
    </li>
  )
}
