import type { HttpFailure, Refusal } from '@/platform/http/client'
import { strict } from '@/platform/json/fields'
import { isJsonObject } from '@/platform/json/json-object'
import { type Codec, record } from '@/platform/json/record'
import { fail, ok, type Result } from '@/platform/result/result'

/** A refusal's `code` is the answer's status, "475" for a page to show next; `answer` holds all that came. */
export type WalletFailure = HttpFailure | Refusal

/** Takes "data" out of an answer whose status is 1. Without it there is nothing for `as` to read. */
export function openAnswer(answer: unknown, as?: Codec<unknown>): Result<unknown, WalletFailure> {
  const error = errorOf(answer)
  if (!error) return fail({ kind: 'unreadable', error: new TypeError('The answer tells no status') })
  const { status = 0, message = '' } = error
  if (status !== 1) return fail({ kind: 'refused', code: String(status), message, answer })
  const data = isJsonObject(answer) ? answer.data : undefined
  return as && (data === undefined || data === null) ? fail({ kind: 'empty' }) : ok(data)
}

/** What every answer tells first; nothing where it comes without that. */
export const errorOf = (answer: unknown) => AnswerEnvelope.read(answer).error

/** Whether a call was refused because the user has to sign in again: renewing its token didn't help. */
export const isSessionOver = (failure: WalletFailure): boolean =>
  failure.kind === 'refused' && isOver(Number(failure.code), failure.message)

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

/**
 * Whether a call that failed may have done its work all the same. After money was sent this counts as unknown: the buyer
 * is told so, and it is looked up before another try.
 */
export const mayHaveHappened = ({ kind }: WalletFailure): boolean => kind !== 'refused'

/**
 * Whether a question about a transaction was answered, though by a refusal. One that was refused for its token, or that
 * never left, tells nothing of the money.
 */
export const isAnswered = (failure: WalletFailure): boolean =>
  failure.kind === 'refused' && failure.code !== notSealed && !isSessionOver(failure)

/** The `code` of a request that the app couldn't seal, and that therefore stayed here. */
export const notSealed = 'notSealed'

/** Whether an answer says that the token, or the keys that the app holds for it, are valid no longer. */
export function isRefusedForSession(answer: unknown): boolean {
  const error = isJsonObject(answer) ? answer.error : undefined
  return isJsonObject(error) && isOver(error.status ?? 0, error.message)
}

const isOver = (status: unknown, message: unknown): boolean =>
  overStatuses.includes(status) || (status === 0 && overMessages.includes(message))

const overStatuses: readonly unknown[] = [2, 3, 4, 5, 10, 12, 14, 15, 20, 21]
const overMessages: readonly unknown[] = [
  'invalid signature',
  'invalid session',
  'invalid token',
  'jwt expired',
  'no auth token',
]

const AnswerEnvelope = record({
  error: strict.one(record({ status: strict.int(), message: strict.text() })),
})
