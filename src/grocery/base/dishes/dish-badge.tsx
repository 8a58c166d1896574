/*
 * Draws a badge's text as a pill whose inline colours lie over those of its classes. Without a
 * background colour the inline value is undefined, so the red of the class shows. The caller's
 * `className` gives the position.
 */
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { toTextColor } from '@/common/ui/kit/to-text-color'
import type { BadgeInfo } from './dish-entity'

interface DishBadgeProps {
  badge: BadgeInfo
  /** Its place on the dish. */
  className: string
}

/** A few words on a dish's corner. */
export const DishBadge = ({ badge: { text, textColor, backgroundColor }, className }: DishBadgeProps) => (
  <span
    className={`absolute rounded-full border-2 border-white bg-[red] p-4 text-12 leading-12 font-bold text-white ${className}`}
    style={{
      color: toTextColor(textColor),
      background: backgroundColor ? hexToColor(backgroundColor) : undefined,
    }}
  >
    {text}
  </span>
)
