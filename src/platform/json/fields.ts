import { DateTime } from '../format/date-time'
import { reportError } from '../report/report-error'
import { entriesOf, isJsonObject, type JsonObject, objectOf } from './json-object'
import {
  isEmptyObject,
  parseReal,
  parseWhole,
  readBool,
  readInt,
  readList,
  readReal,
  readText,
} from './readers'
import { type Codec, type Field, readAt } from './record'
import { decimalText } from './text-form'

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

/** A number that is written as text with a decimal point, "274.0". */
export const decimal = (key?: string): Field<number> => ({ key, read: readReal, write: decimalText })

/** The value as it came. */
export const raw = (key?: string): Field<unknown> => ({ key, read: same, write: same })

/** A nested object as it came, empty when it is absent. */
export const object = (key?: string): Field<JsonObject> => ({
  key,
  read: (value) => (isJsonObject(value) ? value : {}),
  write: same,
})

/** A nested record; an absent one holds its defaults. */
export const one = <T>(of: Codec<T>, key?: string): Field<T> => ({ key, read: of.read, write: of.write })

/** A list; anything else reads as an empty one. */
export const list = <T>(of: Codec<T>, key?: string): Field<readonly T[]> => ({
  key,
  read: (value) => readList(value).map((item, index) => readAt(index, of, item)),
  write: (items) => items.map((item) => of.write(item)),
})

/** An object whose keys are data, in the order of the answer. */
export const map = <T>(of: Codec<T>, key?: string): Field<ReadonlyMap<string, T>> => ({
  key,
  read: (value) =>
    new Map(
      isJsonObject(value) ? entriesOf(value).map(([name, item]) => [name, readAt(name, of, item)]) : [],
    ),
  write: (items) => objectOf([...items].map(([name, item]) => [name, of.write(item)])),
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

/** A field with a value of its own for what is absent: `or(strict.int('max'), 1)`. */
export const or = <T>(field: Field<T | undefined>, other: T): Field<T> => ({
  ...field,
  read: (value) => field.read(value) ?? other,
})

export const maybe = {
  text: (key?: string) =>
    optional(key, (value) => {
      const text = readText(value)
      // An empty text, unlike an absent one, was sent.
      return text === '' && value !== '' ? undefined : text
    }),
  /** Fractions lose what stands after the point. */
  int: (key?: string) =>
    optional(key, (value) => (typeof value === 'number' ? Math.trunc(value) : parseWhole(readText(value)))),
  real: (key?: string) => optional(key, (value) => parseReal(readText(value))),
  bool: (key?: string) => optional(key, (value) => flags.get(readText(value).toLowerCase())),
  /** A date in ISO form. */
  date: (key?: string) =>
    optional(key, (value) => (typeof value === 'string' ? DateTime.parse(value) : undefined), String),
  one: <T>(of: Codec<T>, key?: string) =>
    optional(key, (value) => (isJsonObject(value) ? of.read(value) : undefined), of.write),
  /** The same from a service that writes an empty object for an absent one. */
  filled: <T>(of: Codec<T>, key?: string) =>
    optional(
      key,
      (value) => (isJsonObject(value) && Object.keys(value).length > 0 ? of.read(value) : undefined),
      of.write,
    ),
  list: <T>(of: Codec<T>, key?: string) => {
    const { read, write } = list(of)
    return optional(key, (value) => (Array.isArray(value) ? read(value) : undefined), write)
  },
}

export const strict = {
  text: (key?: string) => exact('a text', key, (value) => (typeof value === 'string' ? value : undefined)),
  int: (key?: string) =>
    exact('a whole number', key, (value) =>
      typeof value === 'number' && Number.isInteger(value) ? value : undefined,
    ),
  real: (key?: string) => exact('a number', key, (value) => (typeof value === 'number' ? value : undefined)),
  bool: (key?: string) => exact('a flag', key, (value) => (typeof value === 'boolean' ? value : undefined)),
  date: (key?: string) => exact('a date', key, maybe.date().read, String),
  one: <T>(of: Codec<T>, key?: string) =>
    exact('an object', key, (value) => maybe.one(of).read(isEmptyObject(value) ? {} : value), of.write),
  /** Every item must be there, too. */
  list: <T>(of: Codec<T | undefined>, key?: string) => {
    const { read, write } = maybe.list(itemOf(of))
    return exact('a list', key, read, write)
  },
  /**
   * What buyers look at or choose from: an item that can't be read is reported and left out, the others stay. Never for
   * what is added up or ordered, which would then lack something.
   */
  rows: <T>(of: Codec<T | undefined>, key?: string) => {
    const item = itemOf(of)
    const read = (value: unknown) =>
      Array.isArray(value) ? value.flatMap((one, index) => readableItem(index, item, one)) : undefined
    return exact<readonly T[]>('a list', key, read, (items) => items.map(item.write))
  },
}

function readableItem<T>(index: number, of: Codec<T>, value: unknown): readonly T[] {
  try {
    return [readAt(index, of, value)]
  } catch (error) {
    reportError(error)
    return []
  }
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

/** Refuses what `take` finds unusable. */
function exact<T>(
  kind: string,
  key: string | undefined,
  take: (value: unknown) => T | undefined,
  write?: (value: T) => unknown,
): Field<T | undefined> {
  const read = (value: unknown) => {
    const taken = take(value)
    // The value itself may be a secret and stays out of the error.
    if (taken === undefined) throw new TypeError(`${kind} was expected, not ${typeof value}`)
    return taken
  }
  return optional(key, read, write)
}

function itemOf<T>(of: Codec<T | undefined>): Codec<T> {
  const { read, write } = 'fields' in of ? strict.one(of) : of
  return {
    read(value) {
      const item = read(value)
      if (item === undefined) throw new TypeError('an item is missing')
      return item
    },
    write,
  }
}

const flags = new Map([
  ['true', true],
  ['1', true],
  ['false', false],
  ['0', false],
])

const same = <T>(value: T) => value
