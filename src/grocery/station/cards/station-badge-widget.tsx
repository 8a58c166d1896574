/*
 * Draws a badge as a pill with an icon and one line of HTML text. The type changes sizes only,
 * while the colours come from the badge through toColor. Empty text is not checked here, so the
 * pill would be drawn for it too.
 */
import type { StationBadgeEntity } from '@/grocery/core/og-station-entity'
import { toColor } from '@/grocery/product/to-color'
import { OGImage } from '@/grocery/shared/kit/og-image'
import { OGLiteHtml } from '@/grocery/shared/kit/og-lite-html'

interface StationBadgeWidgetProps {
  badge: StationBadgeEntity
  /** The small one stands on pictures. */
  type: 'normal' | 'small'
}

/** What a station stands out by. */
export function StationBadgeWidget({
  badge: { iconUrl, text, backgroundColor, borderColor },
  type,
}: StationBadgeWidgetProps) {
  const isSmall = type === 'small'
  // Serves as both width and height: 12 for 'small' in a pill of h-18, 16 for 'normal' in one of
  // h-20.
  const icon = isSmall ? 12 : 16
  return (
    <span
      data-testid="station_badge_label"
      className={`inline-flex max-w-full items-center rounded-full border ${isSmall ? 'h-18 gap-2 px-4 text-11' : 'h-20 gap-4 px-8 text-14'}`}
      style={{ background: toColor(backgroundColor), borderColor: toColor(borderColor) }}
    >
      <OGImage url={iconUrl} width={icon} height={icon} className="shrink-0" />
      <OGLiteHtml html={text} className="line-clamp-1 font-bold" />
    </span>
  )
}
