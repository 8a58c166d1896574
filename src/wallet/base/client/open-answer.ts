import type { HttpFailure, Refusal } from '@/platform/http/client'
import { mayHaveActed } from '@/platform/http/outcome-of'
import { maybe } from '@/platform/json/fields'
import { isJsonObject } from '@/platform/json/json-object'
import { type Codec, record } from '@/platform/json/record'
import { fail, ok, type Result } from '@/platform/result/result'

/**
 * Why a call brought nothing. Only a `refused` one was decided by the service, and that a code or a password is wrong is a
 * refusal, too: `code` is the answer's status, "475" for a page to show next, and `answer` holds all that came.
 */
export type WalletFailure = HttpFailure | Refusal

/**
 * Whether a call that failed may have done its work all the same. After money was sent this counts as unknown: the buyer
 * is told so, and it is looked up before another try.
 */
export const mayHaveHappened = (failure: WalletFailure): boolean =>
  // An answer that came when the wallet had been opened anew is lost.
  failure.kind === 'cancelled' || mayHaveActed(failure)

/** Takes "data" out of an answer whose status is 1. Where there must be some, a success without it is `empty`. */
export function openAnswer(answer: unknown, needsData = false): Result<unknown, WalletFailure> {
  const error = errorOf(answer)
  if (!error) return fail({ kind: 'unreadable', error: new TypeError('The answer tells no status') })
  const { status = 0, message = '' } = error
  if (status !== 1) return fail({ kind: 'refused', code: String(status), message, answer })
  const data = isJsonObject(answer) ? (answer.data ?? undefined) : undefined
  return needsData && data === undefined ? fail({ kind: 'empty' }) : ok(data)
}

/** What every answer tells first; nothing where it comes without that. */
export const errorOf = (answer: unknown) => AnswerEnvelope.read(answer).error

/**
 * What an answer says of the token that went with the call. `expired`: it has run out, and nothing was done. `doubtful`:
 * the same, but services refuse wrong codes and passwords, too, with these statuses.
 */
export function tokenStateIn(answer: unknown): 'good' | 'expired' | 'doubtful' {
  const { status = 0, message = '' } = errorOf(answer) ?? {}
  if (status === 0 && expiryMessages.includes(message)) return 'expired'
  return doubtfulStatuses.includes(status) ? 'doubtful' : 'good'
}

const expiryMessages = [
  'invalid signature',
  'invalid session',
  'invalid token',
  'jwt expired',
  'no auth token',
]
const doubtfulStatuses = [2, 3, 4, 5, 10, 12, 14, 15, 20, 21]

/** Whether a question about money was answered, though by a refusal, and not refused itself. */
export const isAnswered = (failure: WalletFailure): boolean =>
  failure.kind === 'refused' && !doubtfulStatuses.includes(Number(failure.code))

/** Whether nobody has answered a question, which may be asked again. It says nothing of what the question was about. */
export const isUnheard = ({ kind }: WalletFailure): boolean => kind !== 'refused' && kind !== 'sessionOver'

/** The status that a call was refused with, as text; empty when it failed otherwise. */
export const codeOf = (failure: WalletFailure): string => (failure.kind === 'refused' ? failure.code : '')

/** What came with a refusal: "475", for one, brings the page that is to be shown next. Nothing when it can't be read. */
export function dataOfRefusal<T>(failure: WalletFailure, as: Codec<T>): T | undefined {
  const data = failure.kind === 'refused' && isJsonObject(failure.answer) ? failure.answer.data : undefined
  if (!isJsonObject(data)) return undefined
  try {
    return as.read(data)
  } catch {
    return undefined
  }
}

const AnswerEnvelope = record({
  error: maybe.one(record({ status: maybe.int(), message: maybe.text() })),
})
