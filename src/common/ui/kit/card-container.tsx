import type { ReactNode } from 'react'

/** How high something stands over the page. */
export type CardShadow = 'Depth_0' | 'Depth_2' | 'Depth_4' | 'Depth_8' | 'Depth_16'

interface CardContainerProps {
  children: ReactNode
  /** A CSS colour. */
  color?: string
  hasBorderRadius?: boolean
  /** Corners of 4 in place of 8. */
  isSmallRadius?: boolean
  /** 8 inside in place of 16. */
  isSmallPadding?: boolean
  /** Without a depth, it casts a soft shadow downwards. */
  shadow?: CardShadow
}

export function CardContainer({
  children,
  color = 'white',
  hasBorderRadius = false,
  isSmallRadius = false,
  isSmallPadding = false,
  shadow,
}: CardContainerProps) {
  const radius = hasBorderRadius ? (isSmallRadius ? 'rounded-4' : 'rounded-8') : ''
  return (
    <div
      className={`${isSmallPadding ? 'p-8' : 'p-16'} ${radius}`}
      style={{ background: color, boxShadow: cardShadow(shadow) }}
    >
      {children}
    </div>
  )
}

export const cardShadow = (shadow?: CardShadow): string => (shadow ? shadows[shadow] : '0 4px 8px #0000001e')

const shadows: Record<CardShadow, string> = {
  Depth_0: 'none',
  Depth_2: '0 0 2px #0000001e',
  Depth_4: '0 0 8px #0000001e',
  Depth_8: '0 0 16px #0000001e',
  Depth_16: '0 0 32px #0000001e',
}
