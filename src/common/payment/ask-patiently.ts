import { pause } from '@/platform/time/timer'

/**
 * Asks what became of a payment that the buyer comes from. A service may hear of the money after them: its "unpaid" or
 * "failed" counts only when it still says so 3 and 5 seconds later. `isOpen` tells which answers may change yet.
 */
export async function askPatiently<T>(
  ask: () => Promise<T>,
  isOpen: (answer: T) => boolean,
  /** For who can wait longer, in milliseconds, one after the other. */
  waits: readonly number[] = [3000, 5000],
): Promise<T> {
  let answer = await ask()
  for (const wait of waits) {
    if (!isOpen(answer)) break
    await pause(wait)
    answer = await ask()
  }
  return answer
}
