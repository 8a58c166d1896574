import { toTextColor } from './to-color'

/** The server's colour of a text. Where there is none that can be seen, the other one holds. */
export const readableColor = (text: string, other: string): string => toTextColor(text) ?? other
