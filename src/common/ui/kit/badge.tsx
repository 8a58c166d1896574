import { FramedImage } from './framed-image'
import { hexToColor } from './hex-to-color'
import { InfoButton } from './info-button'
import { toTextColor } from './to-text-color'

interface BadgeProps {
  text: string
  iconUrl?: string | undefined
  /** Colour texts of the services: "#ffffff". */
  backgroundColor: string
  textColor: string
  /** Shows an info sign behind the label, which does this. */
  onInfoTap?: (() => void) | undefined
  /** Of the corners. */
  radius?: number
  className?: string
}

/** A coloured label, as wide as its text. */
export const Badge = ({
  text,
  iconUrl,
  backgroundColor,
  textColor,
  onInfoTap,
  radius = 4,
  className = '',
}: BadgeProps) => (
  <span
    data-testid="widget_badge_label"
    className={`inline-flex max-w-full min-w-0 items-center ${className}`}
  >
    <span
      className="inline-flex h-20 min-w-0 items-center gap-4 px-6 text-12 font-medium"
      style={{ background: hexToColor(backgroundColor), color: toTextColor(textColor), borderRadius: radius }}
    >
      {iconUrl && (
        <span className="shrink-0 overflow-hidden rounded-4">
          <FramedImage ratio="ZvdsImage11" sizeWidth={12} imageUrl={iconUrl} />
        </span>
      )}
      <span className="truncate">{text}</span>
    </span>
    {onInfoTap && <InfoButton label="Thông tin" onTap={onInfoTap} className="my-4 ml-8" />}
  </span>
)
