import { dequal } from 'dequal/lite'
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
  readonly fields: { readonly [K in keyof T]: Field<T[K]> }
  write(value: T): JsonObject
  /** A record with the given members; the others hold what an empty answer gives. */
  make(members?: Partial<T>): T
  /** Whether two records count as equal: by all members, or by those that the record names. */
  same(one: T, other: T): boolean
}

type Members<F> = { readonly [K in keyof F]: Of<F[K]> }

/**
 * Declares a record once: its type, its reader and its writer.
 *
 * Anything else than an object reads like an empty one. The writer writes every key in the order of the
 * declaration, null for what is absent.
 */
export function record<F extends { [name: string]: Field<never> | Field<unknown> }>(
  fields: F,
  { equalBy }: { equalBy?: (keyof F)[] } = {},
): RecordOf<Members<F>> {
  type T = Members<F>
  const members = Object.entries(fields).map(([name, field]) => ({
    name,
    key: field.key ?? name,
    field: field as Field<unknown>,
  }))

  const read = (value: unknown): T => {
    const source: JsonObject = isJsonObject(value) ? value : {}
    const result: JsonObject = {}
    for (const { name, key, field } of members) {
      try {
        result[name] = field.read(Object.hasOwn(source, key) ? source[key] : undefined)
      } catch (error) {
        throw new ReadError(key, error)
      }
    }
    return result as T
  }

  return {
    fields: fields as unknown as RecordOf<T>['fields'],
    read,
    write(value) {
      const result: JsonObject = {}
      for (const { name, key, field } of members) {
        const member = (value as JsonObject)[name]
        result[key] = member === undefined ? null : (field.write(member) ?? null)
      }
      return result
    },
    make: (given) => ({ ...read(undefined), ...given }),
    same: (one, other) =>
      equalBy ? equalBy.every((name) => dequal(one[name], other[name])) : dequal(one, other),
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
