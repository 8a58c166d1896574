/*
 * Turns a station's badge into a rounded pill, coloured by the badge's own hex values and sized by
 * the type. It draws the pill even for empty text, which is why the result card and the detail
 * page test badge.text before using it.
 */
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import type { StationBadgeEntity } from '@/grocery/base/core/grocery-station'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { LiteHtml } from '@/grocery/base/ui/lite-html'

interface StationBadgeProps {
  badge: StationBadgeEntity
  /** The small one stands on pictures. */
  type: 'normal' | 'small'
}

/** What a station stands out by. */
export function StationBadge({
  badge: { iconUrl, text, backgroundColor, borderColor },
  type,
}: StationBadgeProps) {
  const isSmall = type === 'small'
  // One edge for a square icon, kept below the height of the pill: 12 against h-18, or 16 against
  // h-20.
  const icon = isSmall ? 12 : 16
  return (
    <span
      data-testid="station_badge_label"
      className={`inline-flex max-w-full items-center rounded-full border ${isSmall ? 'h-18 gap-2 px-4 text-11' : 'h-20 gap-4 px-8 text-14'}`}
      style={{ background: hexToColor(backgroundColor), borderColor: hexToColor(borderColor) }}
    >
      <GroceryPicture url={iconUrl} width={icon} height={icon} className="shrink-0" />
      <LiteHtml html={text} className="line-clamp-1 font-bold" />
    </span>
  )
}
