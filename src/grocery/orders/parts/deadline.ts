import { readInt } from '@/platform/json/readers'
import type { Field } from '@/platform/json/record'

/**
 * The seconds that are left when the answer comes, read as the moment at which they end: milliseconds since 1970.
 * Undefined when nothing is counted, which is 0 on the wire. Less than that has ended already.
 */
export const deadline = (key?: string): Field<number | undefined> => ({
  key,
  read: (value) => {
    const seconds = readInt(value)
    return seconds === 0 ? undefined : Date.now() + seconds * 1000
  },
  write: (moment) => (moment === undefined ? 0 : Math.round((moment - Date.now()) / 1000)),
})

/** The same where only time that is left counts. */
export const futureDeadline = (key?: string): Field<number | undefined> => {
  const field = deadline(key)
  return { ...field, read: (value) => (readInt(value) > 0 ? field.read(value) : undefined) }
}
