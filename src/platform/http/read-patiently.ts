import type { Result } from '../result/result'
import { pause } from '../time/timer'
import { isOffline } from './request'

/**
 * Reads what nobody can ask for again, as it leaves no trace on the page when it fails. An offline phone asks once it has a
 * network; a network that has just come back loses some of the first requests. What isn't wanted any more by then isn't
 * asked again.
 */
export async function readPatiently<T, F extends { kind: string }>(
  ask: () => Promise<Result<T, F>>,
  isWanted = () => true,
): Promise<Result<T, F>> {
  let answer = await ask()
  for (let tries = 0; tries < 2 && !answer.ok && answer.failure.kind === 'unreachable'; tries++) {
    if (isOffline()) await new Promise((resolve) => addEventListener('online', resolve, { once: true }))
    else await pause(2000)
    if (!isWanted()) break
    answer = await ask()
  }
  return answer
}
