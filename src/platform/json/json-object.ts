/** A decoded JSON object. */
export type JsonObject = { [key: string]: unknown }

export function isJsonObject(value: unknown): value is JsonObject {
  return typeof value === 'object' && value !== null && !Array.isArray(value)
}

/** The members of an object in the order in which the server sent them; later ones follow. */
export function entriesOf(object: JsonObject | ReadonlyMap<string, unknown>): [string, unknown][] {
  if (object instanceof Map) return [...object]
  const members = Object.entries(object)
  const order = orders.get(object)
  if (!order) return members
  const rank = (key: string) => order.get(key) ?? order.size
  return members.sort(([one], [other]) => rank(one) - rank(other))
}

/** An object whose order `entriesOf` knows, where JavaScript would put keys like "12" first. */
export function objectOf(entries: readonly (readonly [string, unknown])[]): JsonObject {
  const object: JsonObject = Object.fromEntries(entries)
  if (entries.some(([key]) => /^\d+$/.test(key)))
    orders.set(object, new Map(entries.map(([key], index) => [key, index])))
  return object
}

/** Whether `JSON.stringify` would write the members in another order, or not at all. */
export const hasOwnOrder = (value: unknown) =>
  value instanceof Map || (isJsonObject(value) && orders.has(value))

const orders = new WeakMap<object, ReadonlyMap<string, number>>()
