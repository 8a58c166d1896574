import { fail, ok, type Result } from '@/platform/result/result'
import type { CareFailure } from '../../base/services/care-client'
import { careMayHaveActed } from '../../base/services/care-failure'

/** No answer came, and nobody can tell yet whether the claim has arrived. */
export interface Unknown {
  kind: 'unknown'
}

/** What has arrived. The buyer may have changed the form since it was sent. */
export interface Filed<I, T> {
  input: I
  claim: T
}

export type File<I, T> = (input: I) => Promise<Result<Filed<I, T>, CareFailure | Unknown>>

/**
 * Sends what a form files, once. Where no answer comes, `lookUp` finds out what became of it: then, and again before the
 * buyer's next try sends anything. It answers undefined for what hasn't arrived.
 */
export function fileOnce<I, T>(
  send: (input: I) => Promise<Result<T, CareFailure>>,
  lookUp: () => Promise<Result<T | undefined, unknown>>,
): File<I, T> {
  /** Sent without an answer. */
  let lost: { input: I } | undefined
  let filed: Filed<I, T> | undefined

  const find = async ({ input }: { input: I }): Promise<Result<Filed<I, T> | undefined, Unknown>> => {
    const found = await lookUp()
    if (!found.ok) return fail({ kind: 'unknown' })
    return ok(found.value && { input, claim: found.value })
  }
  const fileOrFind: File<I, T> = async (input) => {
    if (lost) {
      const found = await find(lost)
      if (!found.ok) return found
      if (found.value) return ok(found.value)
    }
    const answer = await send(input)
    if (answer.ok) return ok({ input, claim: answer.value })
    if (!careMayHaveActed(answer.failure)) return answer
    lost = { input }
    const found = await find(lost)
    // What isn't there yet may still be on its way.
    return found.ok && found.value ? ok(found.value) : fail({ kind: 'unknown' })
  }
  return async (input) => {
    // The page that asked may have been closed before it could tell.
    if (filed) return ok(filed)
    const answer = await fileOrFind(input)
    if (answer.ok) filed = answer.value
    return answer
  }
}
