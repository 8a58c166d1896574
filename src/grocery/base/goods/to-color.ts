import { parseWhole } from '@/platform/json/readers'

/**
 * The CSS colour for a colour text of the grocery's services: "#1C8717", "#801C8717" with its alpha in front, or the
 * number itself. Transparent when there is none.
 */
export function toColor(text = ''): string {
  const value = parseWhole(text.replaceAll('#', '0xff')) ?? 0
  const argb = (value >>> 0).toString(16).padStart(8, '0')
  return `#${argb.slice(2)}${argb.slice(0, 2)}`
}

/** The server's colours from top to bottom, as a background; nothing without any. */
export const toGradient = (colors: readonly string[]): string | undefined =>
  colors.length > 0 ? `linear-gradient(${colors.map(toColor).join(', ')})` : undefined

/** The same for what is to be read: nothing when it would be invisible, so that the page's own colour holds. */
export function toTextColor(text?: string): string | undefined {
  const color = toColor(text)
  return color.endsWith('00') ? undefined : color
}
