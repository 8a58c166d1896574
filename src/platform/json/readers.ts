import { isJsonObject, type JsonObject } from './json-object'
import { textForm } from './text-form'

/*
 * How the whole module reads what servers and the host send: numbers come as texts, texts as numbers, keys are
 * missing. These readers never fail on that. An unusable value reads as an empty text, 0, false or an empty list.
 */

/** The value's text form; empty when it is absent or reads "null" in any letter case. */
export function readText(value: unknown): string {
  if (value === undefined || value === null) return ''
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
  const text = readText(value).toLowerCase()
  return text === 'true' || text === '1'
}

export function readList(value: unknown): unknown[] {
  return Array.isArray(value) ? value : []
}

/** The nested object, empty when absent. Any other kind of value is a fault in the answer and throws. */
export function readMap(value: unknown): JsonObject {
  if (value === undefined || value === null) return {}
  if (!isJsonObject(value)) throw new TypeError(`An object was expected in place of ${typeof value}`)
  return value
}

export function parseWhole(text: string): number | undefined {
  const match = /^\s*([+-]?)(\d+|0[xX][\da-fA-F]+)\s*$/.exec(text)
  if (!match?.[2]) return undefined
  const size = BigInt(match[2])
  const whole = match[1] === '-' ? -size : size
  return BigInt.asIntN(64, whole) === whole ? Number(whole) : undefined
}

export function parseReal(text: string): number | undefined {
  if (text.trim() === '') return undefined
  const value = Number(text)
  return Number.isFinite(value) ? value : undefined
}
