import { hexToColor } from '@/common/ui/kit/hex-to-color'

/** The server's colours from top to bottom, as a background; nothing without any. */
export const toGradient = (colors: readonly string[]): string | undefined =>
  colors.length > 0 ? `linear-gradient(${colors.map((color) => hexToColor(color)).join(', ')})` : undefined
