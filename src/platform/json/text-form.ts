import { entriesOf, isJsonObject } from './json-object'

/** The text form under which tolerant readers see a value: texts as they are, lists and objects in brackets. */
export function textForm(value: unknown): string {
  if (typeof value === 'string') return value
  if (value === undefined) return 'null'
  if (Array.isArray(value)) return `[${value.map(textForm).join(', ')}]`
  if (isJsonObject(value)) {
    const members = entriesOf(value).map(([key, item]) => `${key}: ${textForm(item)}`)
    return `{${members.join(', ')}}`
  }
  return String(value)
}

/** A number for services that want a decimal point in every price: 274 gives "274.0". */
export function decimalText(value: number): string {
  return Number.isInteger(value) ? value.toFixed(1) : String(value)
}
