import { entriesOf, isJsonObject, type JsonObject, keepOrder } from './json-object'
import { parseExactly } from './parse-exactly'

/**
 * Reads JSON text. Whole numbers beyond 2^53 come as `bigint`, so that ids survive, and members keep their
 * order even where keys look like numbers (ask `entriesOf`). Throws a SyntaxError on anything else than JSON.
 */
export function parseJson(text: string): unknown {
  return needsCare.test(text) ? parseExactly(text) : JSON.parse(text)
}

/** Like `parseJson`, with nothing instead of an error. */
export function tryParseJson(text: string): unknown {
  try {
    return parseJson(text)
  } catch {
    return undefined
  }
}

/** Writes JSON text; big whole numbers are written with all their digits, absent values as null. */
export function writeJson(value: unknown): string {
  return write(value) ?? 'null'
}

/** A copy in which every empty object counts as absent, for services that send "{}" where they have nothing. */
export function withoutEmptyObjects(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(withoutEmptyObjects)
  if (!isJsonObject(value)) return value
  const entries = entriesOf(value)
  if (entries.length === 0) return null
  const copy: JsonObject = {}
  for (const [key, item] of entries) copy[key] = withoutEmptyObjects(item)
  return keepOrder(
    copy,
    entries.map(([key]) => key),
  )
}

// A long run of digits, or a key made of digits. Either may also stand inside a text: the careful reader is then
// merely slower.
const needsCare = /\d{16}|"\d+"\s*:/

function write(value: unknown): string | undefined {
  if (typeof value === 'bigint') return value.toString()
  if (Array.isArray(value)) return `[${value.map((item) => write(item) ?? 'null').join(',')}]`
  if (isJsonObject(value) && typeof value.toJSON !== 'function') {
    const members = entriesOf(value).map(([key, item]) => `${JSON.stringify(key)}:${write(item) ?? 'null'}`)
    return `{${members.join(',')}}`
  }
  return JSON.stringify(value)
}
