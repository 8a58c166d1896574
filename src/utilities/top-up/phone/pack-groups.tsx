/*
 * Shows the packs of an operator under one tab for each group, and the prices of the group that is
 * open. The open tab is local state, while the selected pack belongs to the caller. An operator
 * without groups gets no tabs, and its whole product list is shown instead.
 */
import { useState } from 'react'
import { PriceGrid } from '../../base/price-list/price-grid'
import type { Provider } from '../../base/price-list/price-list'
import type { Offer } from '../offers'

interface PackGroupsProps {
  provider: Provider
  selected: Offer | undefined
  /** The pack whose group is shown first: it may be sold out. */
  wanted: string | undefined
  onSelect: (pack: Offer) => void
}

/** An operator's packs of data, group by group. */
export function PackGroups({ provider: { groups, products }, selected, wanted, onSelect }: PackGroupsProps) {
  // Looked up on the first render only, so a later change of wanted doesn't move the tab. When no
  // group has the pack, findIndex gives -1 and the first tab opens.
  const [chosen, setChosen] = useState(() =>
    Math.max(
      groups.findIndex((group) => group.products.some(({ productId }) => productId === wanted)),
      0,
    ),
  )
  // There may be fewer after a reload.
  const index = Math.min(chosen, Math.max(groups.length - 1, 0))
  // Two or three tabs share the width evenly; more keep their own width and scroll.
  const isShared = groups.length === 2 || groups.length === 3
  return (
    <>
      {groups.length > 0 && (
        <div
          role="tablist"
          className="mb-12 flex overflow-x-auto overscroll-x-contain [scrollbar-width:none]"
        >
          {groups.map(({ id, title }, place) => (
            <button
              key={id || place}
              type="button"
              role="tab"
              aria-selected={place === index}
              onClick={() => setChosen(place)}
              className={`shrink-0 border-transparent border-b-2 px-12 py-8 text-14 text-muted aria-selected:border-brand aria-selected:font-bold aria-selected:text-brand ${isShared ? 'flex-1' : ''}`}
            >
              {title}
            </button>
          ))}
        </div>
      )}
      <PriceGrid prices={groups[index]?.products ?? products} selected={selected} onSelect={onSelect} />
    </>
  )
}
