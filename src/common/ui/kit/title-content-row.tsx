import type { ReactNode } from 'react'

export interface TitleContent {
  title: string
  content: string
}

interface TitleContentRowProps {
  items: readonly TitleContent[]
  /** A CSS colour. */
  contentColor?: string
  /** At the end of every line. */
  icon?: ReactNode
  onTap?: () => void
}

/** Names on the left and what they stand for on the right. */
export function TitleContentRow({
  items,
  contentColor = 'var(--color-info)',
  icon,
  onTap,
}: TitleContentRowProps) {
  const className = `block w-full bg-white pt-16 pl-16 ${icon ? 'pr-11' : 'pr-16'}`
  const lines = items.map(({ title, content }) => (
    <span key={title} className="flex items-start pb-16">
      <span className="grow text-left text-muted">{title}</span>
      <span className="text-right" style={{ color: contentColor }}>
        {content}
      </span>
      {icon}
    </span>
  ))
  return onTap ? (
    <button type="button" className={className} onClick={() => onTap()}>
      {lines}
    </button>
  ) : (
    <div className={className}>{lines}</div>
  )
}
