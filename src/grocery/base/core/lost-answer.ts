import type { HttpFailure } from '@/platform/http/client'
import type { GroceryRefusal } from './grocery-client'

/**
 * The server has said no. After any other failure nobody knows what it did: it may have done what it was asked although
 * its answer got lost.
 */
export function isRefusal(failure: HttpFailure | GroceryRefusal): boolean {
  if (failure.kind === 'status') return failure.status < 500
  // With a yes, only what should have come beside it is missing.
  return failure.kind === 'refused' && (failure.envelope.code !== 1 || failure.envelope.status === '0')
}
