import type { JsonObject } from '@/platform/json/json-object'

/**
 * Declares an event of analytics: its name, who hears of it, and its parameters. Calling it sends it.
 *
 *     export const trackOrderDetail = event('og_order_detail', toFirebase({ tab_id: text, order_number: orEmpty }))
 *     trackOrderDetail({ tabId: 'delivery', orderNumber })
 *
 * A parameter is a function of the value that the caller gives under the same name ("tab_id" takes `tabId`), a
 * function without an argument for what is known at that moment, or a constant. What comes out undefined isn't sent.
 */
export function event<A, B = unknown>(
  name: string,
  to: Delivery<A>,
  andTo?: Delivery<B>,
): (...values: Call<A & B>) => void
export function event(name: string, to: Delivery<object>, andTo?: Delivery<object>) {
  return (values: object = {}) => {
    to(name, values)
    andTo?.(name, values)
  }
}

/** Tells one of the trackers of an event, in the parameters made from the caller's values. */
export type Delivery<Values> = (name: string, values: Values) => void

export type EventParameters = Readonly<Record<string, unknown>>

/** What a caller has to give for these parameters. */
export type ValuesOf<P> = WithOptions<{
  [K in keyof P as unknown extends ValueOf<P[K]> ? never : Camel<K>]: ValueOf<P[K]>
}>

export function parametersOf<P extends EventParameters>(declared: P, values: ValuesOf<P>): JsonObject
export function parametersOf(declared: EventParameters, values: JsonObject): JsonObject {
  const result: JsonObject = {}
  for (const [key, parameter] of Object.entries(declared)) {
    const value = typeof parameter === 'function' ? parameter(values[camelCase(key)]) : parameter
    if (value !== undefined) result[key] = value
  }
  return result
}

const camelCase = (key: string) => key.replace(/_(.)/g, (_, letter: string) => letter.toUpperCase())

type Camel<K> = K extends `${infer Head}_${infer Tail}` ? `${Head}${Capitalize<Camel<Tail>>}` : K

type ValueOf<Parameter> = Parameter extends (value: infer V) => unknown ? V : unknown

/** The same members; those that may be undefined can be left out. */
type WithOptions<T> = Flat<
  { [K in keyof T as undefined extends T[K] ? never : K]: T[K] } & {
    [K in keyof T as undefined extends T[K] ? K : never]?: T[K]
  }
>
type Flat<T> = { [K in keyof T]: T[K] }

/** Events that need no value are sent with `trackIt()`. */
type Call<Values> = Partial<Values> extends Values ? [values?: Values] : [values: Values]
