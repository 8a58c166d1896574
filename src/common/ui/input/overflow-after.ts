/**
 * For the `format` of a code's field: who types on after a full code begins another. With 6 digits, the seventh
 * stands alone.
 */
export function overflowAfter(length: number): (text: string) => string {
  return (text) => (text.length > length ? text.slice(length) : text)
}
