import type { ReactNode } from 'react'

interface TextProps {
  children: ReactNode
  /** Size, weight and colour. Once given, nothing of the usual look remains. */
  className?: string
  /** A longer text ends with an ellipsis. */
  maxLines?: number | undefined
}

/**
 * A text of limited length. Any other text is a plain element with classes like `text-16 font-medium text-muted`,
 * and one of a fixed number of lines takes `truncate` or `line-clamp-2`.
 */
export function ClampedText({ children, className = 'text-14 font-bold text-ink', maxLines }: TextProps) {
  const limit = maxLines === 1 ? 'block truncate' : maxLines ? 'line-clamp-(--lines)' : 'block'
  return (
    <span className={`${limit} ${className}`} style={{ '--lines': maxLines }}>
      {children}
    </span>
  )
}
