import { hexToColor } from '@/common/ui/kit/hex-to-color'
import type { Theme } from '../../theme'

export interface PillColors {
  readonly borderColor: string
  /** Of the sign for another station. */
  readonly iconColor: string
  /** The wallet's picture keeps its own colours without one. */
  readonly walletColor?: string | undefined
  readonly background?: string
}

/** The season's colours for the line of pills, or light green. */
export function pillColors(theme: Theme | undefined): PillColors {
  const {
    iconColor = '',
    borderColor = '',
    backgroundColor = '',
    backgroundAlpha = 1,
  } = theme?.sliderTheme ?? {}
  if (iconColor && borderColor && backgroundColor) {
    const icon = hexToColor(iconColor)
    return {
      borderColor: hexToColor(borderColor),
      iconColor: icon,
      walletColor: icon,
      background: `color-mix(in srgb, ${hexToColor(backgroundColor)} ${backgroundAlpha * 100}%, transparent)`,
    }
  }
  const walletColor = hexToColor(theme?.themeColor, '') || undefined
  const color = walletColor ?? '#72dd6e'
  return { borderColor: color, iconColor: color, walletColor }
}
