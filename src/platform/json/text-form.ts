import { entriesOf, isJsonObject } from './json-object'

/** The text form under which tolerant readers see a value: texts as they are, lists and objects in brackets. */
export function textForm(value: unknown): string {
  if (typeof value === 'string') return value
  if (value === undefined) return 'null'
  if (Array.isArray(value)) return `[${value.map(textForm).join(', ')}]`
  if (isJsonObject(value))
    return `{${entriesOf(value)
      .map(([key, item]) => `${key}: ${textForm(item)}`)
      .join(', ')}}`
  return String(value)
}
