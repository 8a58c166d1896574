import { entriesOf, hasOwnOrder, isJsonObject, objectOf } from './json-object'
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
  let isPlain = true
  const text = JSON.stringify(value ?? null, (_, item) => {
    if (typeof item !== 'bigint' && !hasOwnOrder(item)) return item === undefined ? null : item
    isPlain = false
    return null
  })
  return isPlain ? text : writeExactly(value)
}

/** The same JSON text in plain ASCII, which a header can carry. */
export const asciiJson = (json: string): string =>
  json.replace(/[^\x20-\x7e]/g, (character) => `\\u${character.charCodeAt(0).toString(16).padStart(4, '0')}`)

/** A copy in which every empty object counts as absent, for services that send "{}" where they have nothing. */
export function withoutEmptyObjects(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(withoutEmptyObjects)
  if (!isJsonObject(value)) return value
  const entries = entriesOf(value)
  if (entries.length === 0) return null
  return objectOf(entries.map(([key, item]) => [key, withoutEmptyObjects(item)]))
}

// A key made of digits or a long number. A text may hold the like: reading with care is then merely slower.
const needsCare = /"\d+"\s*:|(?:^|[:[,])\s*-?\d{16}/

function writeExactly(value: unknown): string {
  if (typeof value === 'bigint') return value.toString()
  if (Array.isArray(value)) return `[${value.map(writeExactly).join(',')}]`
  if (!isJsonObject(value) || typeof value.toJSON === 'function') return JSON.stringify(value) ?? 'null'
  const members = entriesOf(value).map(([key, item]) => `${JSON.stringify(key)}:${writeExactly(item)}`)
  return `{${members.join(',')}}`
}
