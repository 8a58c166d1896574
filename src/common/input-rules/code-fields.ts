/**
 * For the `format` of a code's field: who types on after a full code begins another. With 6 digits, the seventh
 * stands alone.
 */
export function overflowAfter(length: number): (text: string) => string {
  return (text) => (text.length > length ? text.slice(length) : text)
}

/** The side of each box of a code, in pixels: the largest with which all stand side by side, 10 apart. */
export function calculatePincodeFormSize(count: number, screenWidth = innerWidth): number {
  const room = screenWidth - 40 - 10 * (count - 1)
  const largest = 2 * Math.floor(room / count / 2)
  return Math.min(Math.max(largest, 20), 42)
}
