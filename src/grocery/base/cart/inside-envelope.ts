import type { RecordOf } from '@/platform/json/record'
import { GroceryEnvelope } from '../core/grocery-client'

/**
 * Reads what stands in the envelope of services that don't always send a code, for `wholeGroceryClient`. A "no" that brings
 * nothing is no answer.
 */
export function insideEnvelope<T>(of: RecordOf<T>): RecordOf<T> {
  const read = (answer: unknown) => {
    const { code, status, message, data } = GroceryEnvelope.read(answer)
    if (code !== 1 && status !== '1' && Object.keys(data).length === 0) throw new Error(`Refused: ${message}`)
    return of.read(data)
  }
  return { ...of, read }
}
