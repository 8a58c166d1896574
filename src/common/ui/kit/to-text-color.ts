import { hexToColor } from './hex-to-color'

/**
 * The server's colour of what is to be read. Where it has none that can be seen, the other one holds, or else that of the
 * page.
 */
export function toTextColor(text: string | undefined): string | undefined
export function toTextColor(text: string | undefined, other: string): string
export function toTextColor(text: string | undefined, other?: string): string | undefined {
  const color = hexToColor(text, '')
  return color === '' || /^#.{6}00$/.test(color) ? other : color
}
