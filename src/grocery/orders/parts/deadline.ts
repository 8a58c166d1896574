import { readInt } from '@/platform/json/readers'
import type { Field } from '@/platform/json/record'

/**
 * Seconds that are left when the answer comes, read as the moment at which they end: milliseconds since 1970, or
 * undefined when nothing is counted.
 */
export const deadline = (key?: string): Field<number | undefined> => ({
  key,
  read: (value) => {
    const seconds = readInt(value)
    return seconds === 0 ? undefined : Date.now() + seconds * 1000
  },
  write: (moment) => (moment === undefined ? 0 : Math.round((moment - Date.now()) / 1000)),
})
