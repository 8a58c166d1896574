import type { HttpFailure } from '@/platform/http/client'
import { mayHaveActed as mayHaveActedAtAll } from '@/platform/http/may-have-acted'
import { readMap } from '@/platform/json/readers'
import type { GroceryRefusal } from './grocery-client'

/**
 * Whether the server may have done what it was asked for, although no answer tells so. With a yes in its envelope, only
 * what should have come beside it is missing; with neither code nor status it has said nothing.
 */
export const mayHaveActed = (failure: HttpFailure | GroceryRefusal): boolean =>
  failure.kind === 'refused' ? !hasSaidNo(failure) : mayHaveActedAtAll(failure)

function hasSaidNo({ answer, envelope }: GroceryRefusal): boolean {
  const { code, status } = readMap(answer)
  if (envelope.status === '0') return true
  return code == null ? status != null && envelope.status !== '1' : envelope.code !== 1
}

/** The server itself has said no. What hasn't left an offline phone is no refusal: it may be sent again. */
export const isRefusal = (failure: HttpFailure | GroceryRefusal): boolean =>
  (failure.kind === 'refused' || failure.kind === 'status') && !mayHaveActed(failure)
