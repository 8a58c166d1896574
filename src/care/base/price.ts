import { round } from '@/platform/format/number'
import { readReal } from '@/platform/json/readers'
import type { Field } from '@/platform/json/record'

/** A member that holds đồng: the services write fractions, too. */
export const price = (key?: string): Field<number> => ({
  key,
  read: (value) => round(readReal(value)),
  write: (amount) => amount,
})
