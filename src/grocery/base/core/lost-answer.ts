import type { HttpFailure } from '@/platform/http/client'
import { mayHaveActed as mayHaveActedAtAll } from '@/platform/http/may-have-acted'
import type { GroceryRefusal } from './grocery-client'

/**
 * Whether the server may have done what it was asked for, although no answer tells so. With a yes in its envelope, only
 * what should have come beside it is missing.
 */
export const mayHaveActed = (failure: HttpFailure | GroceryRefusal): boolean =>
  failure.kind === 'refused'
    ? failure.envelope.code === 1 && failure.envelope.status !== '0'
    : mayHaveActedAtAll(failure)

/** The server has said no, and the buyer is still the same. */
export const isRefusal = (failure: HttpFailure | GroceryRefusal): boolean =>
  failure.kind !== 'cancelled' && !mayHaveActed(failure)
