import { isJsonObject } from '../json/json-object'

/**
 * Whether two immutable values hold the same.
 *
 * Records, lists, maps and sets are compared by what is in them, dates and addresses by their written form,
 * everything else (files, errors, state holders) by identity. A member that is undefined counts as absent. What lies too
 * deep to be compared counts as different.
 */
export const isEqual = (one: unknown, other: unknown): boolean => isEqualAt(0, one, other)

const deepest = 500

function isEqualAt(depth: number, one: unknown, other: unknown): boolean {
  if (one === other || Object.is(one, other)) return true
  if (depth > deepest) return false
  const next = depth + 1
  if (Array.isArray(one) && Array.isArray(other))
    return one.length === other.length && one.every((item, index) => isEqualAt(next, item, other[index]))
  if (!isJsonObject(one) || !isJsonObject(other)) return false

  const kind = Object.getPrototypeOf(one)
  if (kind !== Object.getPrototypeOf(other)) return false
  if (kind === Object.prototype || kind === null) {
    for (const key in one) if (!isEqualAt(next, one[key], other[key])) return false
    for (const key in other) if (!(key in one) && other[key] !== undefined) return false
    return true
  }
  // Entries are shown in their order, so it counts; that of a set doesn't.
  if (one instanceof Map && other instanceof Map) return isEqualAt(next, [...one], [...other])
  if (one instanceof Set && other instanceof Set)
    return one.size === other.size && [...one].every((item) => other.has(item))
  return (
    typeof one.toJSON === 'function' &&
    typeof other.toJSON === 'function' &&
    isEqualAt(next, one.toJSON(), other.toJSON())
  )
}
