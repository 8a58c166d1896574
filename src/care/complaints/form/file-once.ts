import { fail, ok, type Result } from '@/platform/result/result'
import type { CareFailure } from '../../base/services/care-client'

/** No answer came, and nobody can tell yet whether the claim has arrived. */
export interface Unknown {
  kind: 'unknown'
}

/**
 * Sends what a form files, once. Where no answer comes, `lookUp` finds out what became of it: then, and again before the
 * buyer's next try sends anything. It answers undefined for what hasn't arrived.
 */
export function fileOnce<I, T>(
  send: (input: I) => Promise<Result<T, CareFailure>>,
  lookUp: () => Promise<Result<T | undefined, unknown>>,
): (input: I) => Promise<Result<T, CareFailure | Unknown>> {
  let mayBeFiled = false
  return async (input) => {
    if (mayBeFiled) {
      const found = await lookUp()
      if (!found.ok) return fail({ kind: 'unknown' })
      if (found.value) return ok(found.value)
    }
    const answer = await send(input)
    if (answer.ok || !mayHaveArrived(answer.failure)) return answer
    mayBeFiled = true
    const found = await lookUp()
    // What isn't there yet may still be on its way.
    return found.ok && found.value ? ok(found.value) : fail({ kind: 'unknown' })
  }
}

const mayHaveArrived = (failure: CareFailure): boolean =>
  failure.kind === 'status' ? failure.status >= 500 : !['refused', 'cancelled'].includes(failure.kind)
