import { isEqual } from '../state/is-equal'
import { isJsonObject, type JsonObject } from './json-object'

/** Reads a value of the wire into one of ours, and back. */
export interface Codec<T> {
  read(value: unknown): T
  write(value: T): unknown
}

/** A member of a record: a codec with the key it has on the wire, if that isn't the member's own name. */
export interface Field<T> extends Codec<T> {
  readonly key?: string | undefined
}

/** The type of a record: `type Banner = Of<typeof Banner>`. */
export type Of<C> = C extends Codec<infer T> ? T : never

export interface RecordOf<T> extends Codec<T> {
  /** For records that have these members and more: `record({ ...Banner.fields, … })`. */
  readonly fields: { readonly [K in keyof T]-?: Field<T[K]> }
  write(value: T): JsonObject
  /** A record with the given members; the others hold what an empty answer gives. */
  make(members?: Partial<T>): T
  /** Whether two records count as equal: by all members, or by those that the record names. */
  same(one: T, other: T): boolean
}

interface Fields {
  readonly [name: string]: Field<unknown>
}

/** The members that the fields read; what can be undefined can be left out. */
type Members<F> = {
  readonly [K in keyof F as undefined extends Of<F[K]> ? never : K]: Of<F[K]>
} & {
  readonly [K in keyof F as undefined extends Of<F[K]> ? K : never]?: Of<F[K]>
}

interface Options<F> {
  /** The members that tell two records apart; all of them when absent. */
  equalBy?: readonly (keyof F)[]
  /** What the writer leaves out when it is absent, instead of writing null: all members, or these. */
  omitAbsent?: true | readonly (keyof F)[]
}

/**
 * Declares a record once: its type, its reader and its writer.
 *
 * Anything else than an object reads like an empty one. The writer writes every key in the order of the
 * declaration, null for what is absent.
 */
export function record<F extends Fields>(
  fields: F,
  options?: Options<F>,
): RecordOf<{ [K in keyof Members<F>]: Members<F>[K] }>
export function record(
  fields: Fields,
  { equalBy, omitAbsent = [] }: Options<Fields> = {},
): RecordOf<JsonObject> {
  const members = Object.entries(fields).map(([name, field]) => ({
    name,
    key: field.key ?? name,
    field,
    isOmitted: omitAbsent === true || omitAbsent.includes(name),
  }))
  // Records start as a copy of this one: engines read objects slowly that grew member by member.
  const blank: JsonObject = Object.fromEntries(members.map(({ name }) => [name, undefined]))

  const read = (value: unknown) => {
    const source = isJsonObject(value) ? value : {}
    const result = { ...blank }
    for (const { name, key, field } of members) {
      result[name] = readAt(key, field, Object.hasOwn(source, key) ? source[key] : undefined)
    }
    return result
  }

  const write = (value: JsonObject) => {
    const result: JsonObject = {}
    for (const { name, key, field, isOmitted } of members) {
      const written = field.write(value[name])
      if (written !== undefined || !isOmitted) result[key] = written ?? null
    }
    return result
  }

  return {
    fields,
    read,
    write,
    make: (given) => ({ ...read(undefined), ...given }),
    same: (one, other) =>
      equalBy ? equalBy.every((name) => isEqual(one[name], other[name])) : isEqual(one, other),
  }
}

/** Reads what stands under a key or index; errors tell the place. */
export function readAt<T>(key: string | number, of: Codec<T>, value: unknown): T {
  try {
    return of.read(value)
  } catch (error) {
    throw new ReadError(String(key), error)
  }
}

/** An answer whose strictly read member is of another kind than promised; `path` leads to it. */
export class ReadError extends Error {
  readonly path: string

  constructor(key: string, cause: unknown) {
    const path = cause instanceof ReadError ? `${key}.${cause.path}` : key
    const reason = cause instanceof ReadError ? cause.cause : cause
    super(`${path}: ${reason instanceof Error ? reason.message : reason}`, { cause: reason })
    this.path = path
  }
}
