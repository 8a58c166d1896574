import type { HttpFailure } from '@/platform/http/client'
import { type Outcome, outcomeOf as outcomeOfAny } from '@/platform/http/outcome-of'
import { readMap } from '@/platform/json/readers'
import type { GroceryRefusal } from './grocery-client'

/**
 * What came of a request that has failed. With a yes in the server's envelope, only what should have come beside it is
 * missing; with neither code nor status it has said nothing.
 */
const outcomeOf = (failure: HttpFailure | GroceryRefusal): Outcome =>
  failure.kind === 'refused' && !hasSaidNo(failure) ? 'unknown' : outcomeOfAny(failure)

function hasSaidNo({ answer, envelope }: GroceryRefusal): boolean {
  const { code, status } = readMap(answer)
  if (envelope.status === '0') return true
  return code == null ? status != null && envelope.status !== '1' : envelope.code !== 1
}

/** The server may have done what it was asked for, although no answer tells so. */
export const groceryMayHaveActed = (failure: HttpFailure | GroceryRefusal): boolean =>
  outcomeOf(failure) === 'unknown'

/** The server itself has said no. What hasn't left an offline phone is no refusal: it may be sent again. */
export const isRefusal = (failure: HttpFailure | GroceryRefusal): boolean => outcomeOf(failure) === 'refused'
