import { entriesOf, isJsonObject } from './json-object'
import { parseReal, parseWhole, readBool, readInt, readList, readReal, readText } from './readers'
import type { Codec, Field } from './record'

/*
 * The members of records, in three reading styles:
 *  - `text()`, `int()`, … take what they get and give a default for the rest;
 *  - `maybe.text()`, … do the same but leave an absent or unusable value undefined;
 *  - `strict.text()`, … leave only an absent one undefined and refuse a value of another kind.
 * Each takes the wire's key where it isn't the member's name.
 */

export const text = (key?: string): Field<string> => ({ key, read: readText, write: same })
export const int = (key?: string): Field<number> => ({ key, read: readInt, write: same })
export const real = (key?: string): Field<number> => ({ key, read: readReal, write: same })
export const bool = (key?: string): Field<boolean> => ({ key, read: readBool, write: same })

/** The value as it came. */
export const raw = (key?: string): Field<unknown> => ({ key, read: same, write: same })

/** A nested record; an absent one holds its defaults. */
export const one = <T>(of: Codec<T>, key?: string): Field<T> => ({ ...codecOf(of), key })

/** A list; anything else reads as an empty one. */
export const list = <T>(of: Codec<T>, key?: string): Field<readonly T[]> => ({
  key,
  read: (value) => readList(value).map(of.read),
  write: (items) => items.map(of.write),
})

/** An object whose keys are data, in the order of the answer. */
export const map = <T>(of: Codec<T>, key?: string): Field<ReadonlyMap<string, T>> => ({
  key,
  read: (value) =>
    new Map(isJsonObject(value) ? entriesOf(value).map(([name, item]) => [name, of.read(item)]) : []),
  write: (items) => Object.fromEntries([...items].map(([name, item]) => [name, of.write(item)])),
})

/** One of the given texts, whatever its letter case. */
export function oneOf<const T extends string>(members: readonly T[], key?: string): Field<T | undefined>
export function oneOf<const T extends string>(
  members: readonly T[],
  key: string | undefined,
  other: T,
): Field<T>
export function oneOf<const T extends string>(members: readonly T[], key?: string, other?: T) {
  const read = (value: unknown) => {
    const wanted = readText(value).toLowerCase()
    return members.find((member) => member.toLowerCase() === wanted) ?? other
  }
  return { key, read, write: same }
}

export const maybe = {
  text: (key?: string) => optional(key, textForm),
  int: (key?: string) => optional(key, (value) => parseWhole(readText(value))),
  real: (key?: string) => optional(key, (value) => parseReal(readText(value))),
  bool: (key?: string) => optional(key, (value) => knownFlag(readText(value))),
  one: <T>(of: Codec<T>, key?: string) =>
    optional(key, (value) => (isJsonObject(value) ? of.read(value) : undefined), of.write),
  list: <T>(of: Codec<T>, key?: string) =>
    optional<readonly T[]>(
      key,
      (value) => (Array.isArray(value) ? value.map(of.read) : undefined),
      (items) => items.map(of.write),
    ),
}

export const strict = {
  text: (key?: string) => exact(key, 'text', (value) => typeof value === 'string'),
  int: (key?: string) => exact(key, 'whole number', (value): value is number => Number.isInteger(value)),
  real: (key?: string) => exact(key, 'number', (value) => typeof value === 'number'),
  bool: (key?: string) => exact(key, 'flag', (value) => typeof value === 'boolean'),
  one: <T>(of: Codec<T>, key?: string): Field<T | undefined> => ({
    key,
    read: (value) => {
      const found = exact(undefined, 'object', isJsonObject).read(value)
      return found && of.read(found)
    },
    write: (value) => value && of.write(value),
  }),
  list: <T>(of: Codec<T>, key?: string): Field<readonly T[] | undefined> => ({
    key,
    read: (value) =>
      exact(undefined, 'list', (item) => Array.isArray(item))
        .read(value)
        ?.map(of.read),
    write: (items) => items?.map(of.write),
  }),
}

function optional<T>(
  key: string | undefined,
  read: (value: unknown) => T | undefined,
  write: (value: T) => unknown = same,
): Field<T | undefined> {
  return {
    key,
    read: (value) => (value === undefined || value === null ? undefined : read(value)),
    write: (value) => (value === undefined ? undefined : write(value)),
  }
}

function exact<T>(
  key: string | undefined,
  kind: string,
  is: (value: unknown) => value is T,
): Field<T | undefined> {
  const read = (value: unknown) => {
    if (value === undefined || value === null) return undefined
    if (!is(value)) throw new TypeError(`a ${kind} was expected, not ${JSON.stringify(value)}`)
    return value
  }
  return { key, read, write: same }
}

// The empty text, unlike an absent one, was sent.
const textForm = (value: unknown) => readText(value)

const knownFlag = (value: string) => {
  const flag = value.toLowerCase()
  return flag === 'true' || flag === '1' ? true : flag === 'false' || flag === '0' ? false : undefined
}

const codecOf = <T>({ read, write }: Codec<T>): Codec<T> => ({ read, write })

const same = <T>(value: T) => value
