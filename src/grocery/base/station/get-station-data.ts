import type { Codec } from '@/platform/json/record'
import { GroceryEnvelope, wholeGroceryClient } from '../core/grocery-client'

/** Asks a service that brings its data whatever code it answers with. */
export const getStationData = <T>(path: string, query: object, as: Codec<T>) =>
  wholeGroceryClient.get(path, { query: { ...query }, as: dataAs(as) })

const dataAs = <T>(of: Codec<T>): Codec<T> => ({
  read: (envelope) => of.read(GroceryEnvelope.read(envelope).data),
  write: of.write,
})
