/** A decoded JSON object. */
export type JsonObject = { [key: string]: unknown }

export function isJsonObject(value: unknown): value is JsonObject {
  return typeof value === 'object' && value !== null && !Array.isArray(value)
}

/** The members of an object in the order in which the server sent them. */
export function entriesOf(object: JsonObject): [string, unknown][] {
  const order = (object as { [memberOrder]?: string[] })[memberOrder]
  return order ? order.map((key) => [key, object[key]]) : Object.entries(object)
}

/** Remembers the order of keys where JavaScript would not: it puts keys that look like numbers first. */
export function keepOrder(object: JsonObject, keys: string[]): JsonObject {
  if (keys.some((key) => /^\d+$/.test(key))) {
    Object.defineProperty(object, memberOrder, { value: keys, enumerable: false })
  }
  return object
}

const memberOrder = Symbol('member order')
