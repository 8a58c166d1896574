import type { HttpFailure } from '@/platform/http/client'
import { after } from '@/platform/time/timer'
import type { GroceryRefusal } from './grocery-client'

/*
 * When an answer gets lost, the server may have done what it was asked all the same. What then mustn't happen twice is
 * looked for before the buyer may try again.
 */

/** The server has said no. After any other failure nobody knows what it did. */
export function isRefusal(failure: HttpFailure | GroceryRefusal): boolean {
  if (failure.kind === 'status') return failure.status < 500
  // With a yes, only what should have come beside it is missing.
  return failure.kind === 'refused' && (failure.envelope.code !== 1 || failure.envelope.status === '0')
}

/**
 * What a list holds now and didn't before: '' when there is nothing new, and nothing when the server doesn't tell. It may
 * take the server a moment to list something.
 */
export async function findNew(
  before: readonly string[],
  fetchIds: () => Promise<readonly string[] | undefined>,
): Promise<string | undefined> {
  let isTold = false
  for (const pause of [0, 2000, 3000]) {
    await new Promise<void>((resolve) => after(pause, resolve))
    const ids = await fetchIds()
    const found = ids?.find((id) => !before.includes(id))
    if (found) return found
    isTold = ids !== undefined
  }
  return isTold ? '' : undefined
}
