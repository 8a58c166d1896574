import { toColor } from '@/grocery/product/to-color'

/** The server's colour of a text. Where there is none that can be seen, the other one holds. */
export function readableColor(text: string, other: string): string {
  const color = toColor(text)
  return color.endsWith('00') ? other : color
}
