import type { ReactNode } from 'react'
import { hexToColor } from '@/common/ui/kit/hex-to-color'

interface FactRowProps {
  label: ReactNode
  /** A text, or a view of its own. */
  children?: ReactNode
  /** A service's colour for the text: hexadecimal, or the number itself. */
  color?: string
  /** A link at the end, such as "Chi tiết". */
  action?: { label: string; onTap: () => void } | undefined
}

/** A fact about a claim: what it is at the left, how it stands at the right. */
export const FactRow = ({ label, children, color, action }: FactRowProps) => (
  <div className="flex items-start justify-between gap-8 text-14 leading-18 text-body">
    <span className="shrink-0">{label}</span>
    <div
      className="min-w-0 grow text-right font-bold wrap-anywhere"
      style={{ color: color ? hexToColor(color, 'var(--color-ink)') : undefined }}
    >
      {children}
    </div>
    {action && (
      <button type="button" onClick={action.onTap} className="shrink-0 text-info">
        {action.label}
      </button>
    )}
  </div>
)
