import { objectOf } from './json-object'

/**
 * Reads JSON whose big numbers or digit keys `JSON.parse` would alter: it gets them as marked texts, which are then
 * turned back.
 */
export function parseExactly(text: string): unknown {
  let marked = ''
  let end = 0
  for (const { 0: token, 1: key, 2: number, index } of text.matchAll(tokens)) {
    if (!key && !number) continue
    marked += `${text.slice(end, index)}"\\u0000${key ?? number}"`
    end = index + token.length
  }
  return restore(JSON.parse(marked + text.slice(end)))
}

// Other texts are found too, so that nothing is found inside them; one that breaks off is found once, with all the rest.
const tokens = /"(\d+)"(?=\s*:)|"[^"\\]*(?:\\.?[^"\\]*)*(?:"|$)|(?<![\d.])(-?\d{16,})(?![\d.eE])/gs
const mark = '\u0000'

/** Works in place: answers are large, and what has to be turned back is rare. */
function restore(value: unknown): unknown {
  if (typeof value === 'string') return value.startsWith(mark) ? numberOf(value) : value
  if (typeof value !== 'object' || value === null) return value
  const members = value as { [key: string]: unknown }
  let hasMarkedKeys = false
  for (const key of Object.keys(members)) {
    const item = members[key]
    const restored = restore(item)
    if (restored !== item) members[key] = restored
    hasMarkedKeys ||= key.startsWith(mark)
  }
  if (!hasMarkedKeys) return value
  const keyOf = (key: string) => (key.startsWith(mark) ? key.slice(1) : key)
  return objectOf(Object.entries(members).map(([key, item]) => [keyOf(key), item]))
}

function numberOf(marked: string): unknown {
  const digits = marked.slice(1)
  if (!/^-?\d+$/.test(digits)) return marked
  return Number.isSafeInteger(Number(digits)) ? Number(digits) : BigInt(digits)
}
