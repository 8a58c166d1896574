import type { Result } from '../result/result'
import { pause } from '../time/timer'

/**
 * Reads what nobody can ask for again, as it leaves no trace on the page when it fails. An offline phone asks once it has a
 * network; a network that has just come back loses some of the first requests.
 */
export async function readPatiently<T, F extends { kind: string }>(
  ask: () => Promise<Result<T, F>>,
): Promise<Result<T, F>> {
  let answer = await ask()
  for (let tries = 0; tries < 2 && !answer.ok && answer.failure.kind === 'unreachable'; tries++) {
    if (globalThis.navigator?.onLine === false)
      await new Promise((resolve) => addEventListener('online', resolve, { once: true }))
    else await pause(2000)
    answer = await ask()
  }
  return answer
}
