import type { Result } from '@/platform/result/result'
import type { WalletFailure } from '../client/open-answer'
import { tellFailure } from '../kit/tell-failure'

/**
 * What comes of a code or a password: an end, or another try, with a word about the last one or without. A payment that
 * failed, or of which nobody knows how it ended, is an end, too.
 */
export type CodeAnswer<T> =
  | { end: T }
  | {
      error?: string | undefined
      /** No other can be typed before this moment, as `Date.now()` tells it. */
      lockedUntil?: number | undefined
    }

/** For calls whose every refusal allows another try. Not for those that may have moved money unheard. */
export async function codeAnswer<T>(answer: Result<T, WalletFailure>): Promise<CodeAnswer<T>> {
  if (answer.ok) return { end: answer.value }
  const { failure } = answer
  if (failure.kind === 'refused' && failure.message) return { error: failure.message }
  await tellFailure(failure)
  return {}
}
