/**
 * The CSS colour for a text from a server: 3, 6 or 8 hexadecimal digits, of which the first two of 8 say how opaque it
 * is, with or without "#" or "0x"; some services write the number itself. Anything else gives the fallback.
 */
export function hexToColor(text: string | null | undefined, fallback = 'transparent'): string {
  const written = text?.trim().replace(/^(#|0x)/i, '') ?? ''
  const digits = /^\d{9,10}$/.test(written) ? Number(written).toString(16).padStart(8, '0') : written
  if (!/^([\da-f]{3}|[\da-f]{6}|[\da-f]{8})$/i.test(digits)) return fallback
  return digits.length === 8 ? `#${digits.slice(2)}${digits.slice(0, 2)}` : `#${digits}`
}
