/*
 * Draws a button that offers the layout not in use. It keeps no state: a tap hands the other
 * layout to `onChange`, and the button turns only when the parent passes that back as `layout`.
 */
import type { SaleLayout } from '../sale-state'

interface LayoutSwitchProps {
  layout: SaleLayout
  onChange: (layout: SaleLayout) => void
}

/** Changes between columns and a list. It fades as the page's header goes: `--folded` tells how far, from 0 to 1. */
export function LayoutSwitch({ layout, onChange }: LayoutSwitchProps) {
  const other = layout === 'grid' ? 'list' : 'grid'
  // At a `--folded` of 0.25 the opacity is 0.75. An ancestor has to set the variable; without it
  // the declaration is invalid and the button stays opaque.
  return (
    <button
      type="button"
      onClick={() => onChange(other)}
      className="absolute bottom-[max(env(safe-area-inset-bottom),26px)] left-1/2 flex h-32 -translate-x-1/2 items-center gap-8 whitespace-nowrap rounded-full bg-surface px-12 text-12 text-body opacity-[calc(1-var(--folded))] shadow-[0_2px_6px_#00000040]"
    >
      <svg viewBox="0 0 16 16" className="size-16" fill="currentColor" aria-hidden="true">
        <path
          d={
            other === 'list'
              ? 'M1 2h3v3H1zM6 3h9v1.5H6zM1 6.5h3v3H1zM6 7.5h9V9H6zM1 11h3v3H1zM6 12h9v1.5H6z'
              : 'M1 1h6v6H1zM9 1h6v6H9zM1 9h6v6H1zM9 9h6v6H9z'
          }
        />
      </svg>
      {other === 'list' ? 'Xem dạng danh sách' : 'Xem dạng lưới'}
    </button>
  )
}
