/*
 * Draws a small rounded label with an optional icon, converting its colours from hex texts with
 * white and black as fallbacks.
 */
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { GroceryPicture } from './grocery-picture'

interface BadgeLabelProps {
  /**
   * Cut off with an ellipsis when wider than the space available.
   */
  text: string
  /**
   * Missing or empty, it leaves the text alone in the pill.
   */
  iconUrl?: string | undefined
  /** Colour texts of the services: "#000000". */
  textColor?: string | undefined
  backgroundColor?: string | undefined
}

/** A pill that floats over a product's picture. */
export const BadgeLabel = ({ text, iconUrl, textColor, backgroundColor }: BadgeLabelProps) => (
  <span
    className="mb-4 inline-flex max-w-full items-center gap-2 rounded-16 px-6 py-4 text-12 font-bold shadow-[0_0.5px_1.5px_1.5px_rgb(0_0_0/8%)]"
    style={{ background: hexToColor(backgroundColor, 'white'), color: hexToColor(textColor, 'black') }}
  >
    {iconUrl && <GroceryPicture url={iconUrl} width={16} height={16} />}
    <span className="truncate">{text}</span>
  </span>
)
