import { isJsonObject, type JsonObject } from './json-object'
import { textForm } from './text-form'

/*
 * How the whole module reads what servers and the host send: numbers come as texts, texts as numbers, keys are
 * missing. These readers never fail on that. An unusable value reads as an empty text, 0, false or an empty list.
 */

/** The value's text form; empty when it is absent or reads "null" in any letter case. */
export function readText(value: unknown): string {
  const text = textForm(value)
  return text.length === 4 && text.toLowerCase() === 'null' ? '' : text
}

/** A whole number, decimal or after "0x"; 0 for everything else, fractions and digit grouping included. */
export function readInt(value: unknown): number {
  return parseWhole(readText(value)) ?? 0
}

export function readReal(value: unknown): number {
  return parseReal(readText(value)) ?? 0
}

/** True for "true" in any letter case and for "1". */
export function readBool(value: unknown): boolean {
  const text = readText(value)
  return text === '1' || text.toLowerCase() === 'true'
}

export function readList(value: unknown): unknown[] {
  return Array.isArray(value) ? value : []
}

/** The nested object, empty when absent. Any other kind of value is a fault in the answer and throws. */
export function readMap(value: unknown): JsonObject {
  if (value === undefined || value === null || isEmptyObject(value)) return {}
  if (!isJsonObject(value)) throw new TypeError(`An object was expected in place of ${typeof value}`)
  return value
}

/** Some services write an object without members as an empty list. */
export const isEmptyObject = (value: unknown): boolean => Array.isArray(value) && value.length === 0

/** Beyond 2^53 the nearest number that there is: ids that may be longer are read as text. */
export function parseWhole(text: string): number | undefined {
  const [, sign, digits] = /^\s*([+-]?)(\d+|0x[\da-f]+)\s*$/i.exec(text) ?? []
  if (!digits) return undefined
  const size = Number(digits)
  if (size > Number.MAX_SAFE_INTEGER && BigInt.asIntN(64, BigInt(digits)) !== BigInt(digits)) return undefined
  return sign === '-' ? -size : size
}

export function parseReal(text: string): number | undefined {
  const isDecimal = /^\s*[+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?\s*$/i.test(text)
  const value = isDecimal ? Number(text) : Number.NaN
  return Number.isFinite(value) ? value : undefined
}
