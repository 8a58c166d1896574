import { isJsonObject } from '@/platform/json/json-object'
import type { RecordOf } from '@/platform/json/record'

/** A record whose members stand under other keys in some answers: `{ desc: 'description' }`. */
export const withOtherKeys = <T>(of: RecordOf<T>, others: Readonly<Record<string, string>>): RecordOf<T> => ({
  ...of,
  read(value) {
    if (!isJsonObject(value)) return of.read(value)
    const found = Object.entries(others).map(([key, other]) => [key, value[key] ?? value[other]])
    return of.read({ ...value, ...Object.fromEntries(found) })
  },
})
