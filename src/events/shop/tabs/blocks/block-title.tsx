/*
 * Draws the heading of a block, as a button with an arrow if there is something to open and as a
 * plain line of the same height and padding if not.
 */
import { ActionArrow } from '@/common/ui/kit/action-arrow'

interface BlockTitleProps {
  children: string
  /** Shows all; without it, the title only stands there. */
  onTap?: () => void
}

export const BlockTitle = ({ children, onTap }: BlockTitleProps) => {
  const title = <h2 className="min-w-0 grow truncate text-16 font-bold text-ink">{children}</h2>
  const look = 'flex h-48 w-full items-center gap-8 px-16 text-left'
  if (!onTap) return <div className={look}>{title}</div>
  return (
    <button type="button" onClick={onTap} className={look}>
      {title}
      <ActionArrow size={24} />
    </button>
  )
}
