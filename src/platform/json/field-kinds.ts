import { DateTime } from '../format/date-time'
import { strict } from './fields'
import type { Field } from './record'

/** A member that is read but never written; its record names it in `omitAbsent`, too. */
export const readOnly = <T>(field: Field<T>): Field<T> => ({ ...field, write: () => undefined })

/** A member without which the whole answer is unusable. */
export const required = <T>(field: Field<T | undefined>): Field<T> => ({
  ...field,
  read(value) {
    const taken = field.read(value)
    if (taken === undefined) throw new TypeError('nothing was sent')
    return taken
  },
})

/** A date sent as text; a text that is no date reads as an absent one. */
export const dateOrNothing = (key?: string): Field<DateTime | undefined> => ({
  key,
  read: (value) => DateTime.parse(strict.text().read(value)),
  write: (date) => date?.toString(),
})
