import { strict } from '@/platform/json/fields'
import { parseWhole, readList, readMap, readText } from '@/platform/json/readers'
import type { Codec, Field } from '@/platform/json/record'

/** A nested record, with its defaults when the object is absent. Any other value in its place spoils the answer. */
export const nested = <T>(of: Codec<T>, key?: string): Field<T> => ({
  key,
  read: (value) => of.read(objectIn(value)),
  write: of.write,
})

/**
 * What buyers look at or choose from: a row that can't be read is reported and left out. Anything but a list reads as an
 * empty one. Never for what is added up or ordered.
 */
export function rows<T>(of: Codec<T>, key?: string): Field<readonly T[]> {
  const { read, write } = strict.rows(of)
  return { key, read: (value) => read(readList(value)) ?? [], write }
}

/** A nested record, absent when nothing stands in the object. */
export const unlessEmpty = <T>(of: Codec<T>, key?: string): Field<T | undefined> => ({
  key,
  read: (value) => (Object.keys(objectIn(value)).length > 0 ? of.read(value) : undefined),
  write: (value) => value && of.write(value),
})

/** The whole numbers of a list, without what is none. */
export const wholeNumbers = (key?: string): Field<readonly number[]> => ({
  key,
  read: (value) => readList(value).flatMap((item) => parseWhole(readText(item)) ?? []),
  write: (value) => value,
})

/** One of the given texts, letter by letter. */
export const exactly = <const T extends string>(
  members: readonly T[],
  key?: string,
): Field<T | undefined> => ({
  key,
  read: (value) => members.find((member) => member === value),
  write: (value) => value,
})

// Absent objects are also sent as the text "null".
const objectIn = (value: unknown) => readMap(value === 'null' ? undefined : value)
