import type { ReactNode } from 'react'
import { AnimatedSize } from './animated-size'

interface BaseCardProps {
  children: ReactNode
  /** Margins, inner room and a border. */
  className?: string
  /** A CSS colour. */
  color?: string
  radius?: number
  hasShadow?: boolean
  /** Lets the card grow and shrink smoothly when its content changes. */
  animate?: boolean
}

export function BaseCard({
  children,
  className = '',
  color = 'white',
  radius = 4,
  hasShadow = true,
  animate = true,
}: BaseCardProps) {
  return (
    <div
      className={`${hasShadow ? 'shadow-[0_4px_4px_#0000001f]' : ''} ${className}`}
      style={{ background: color, borderRadius: Math.max(radius, 0) }}
    >
      {animate ? <AnimatedSize>{children}</AnimatedSize> : children}
    </div>
  )
}

interface BaseCardWithTitleProps {
  children: ReactNode
  title: string
  /** At the end of the title's line. */
  trailing?: ReactNode
  /** The title's classes, unless it is big. */
  titleStyle?: string
  isBigTitle?: boolean
  rounded?: boolean
  showDivider?: boolean
  color?: string
  hasShadow?: boolean
  className?: string
}

export function BaseCardWithTitle({
  children,
  title,
  trailing,
  titleStyle = 'text-14 font-bold text-utility-ink',
  isBigTitle = false,
  rounded = true,
  showDivider = false,
  hasShadow = true,
  ...card
}: BaseCardWithTitleProps) {
  return (
    <BaseCard {...card} hasShadow={hasShadow && !isBigTitle} radius={rounded ? (isBigTitle ? 8 : 4) : 0}>
      <div className={`flex items-center justify-between ${isBigTitle ? 'm-16' : 'm-12'}`}>
        <h3 className={isBigTitle ? 'text-16 font-extrabold' : titleStyle}>{title}</h3>
        {trailing}
      </div>
      {showDivider && <hr className="h-1 border-0 bg-utility-line" />}
      {children}
    </BaseCard>
  )
}
