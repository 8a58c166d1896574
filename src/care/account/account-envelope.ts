import type { HttpFailure, Refusal } from '@/platform/http/client'
import { bool, text } from '@/platform/json/fields'
import { isJsonObject } from '@/platform/json/json-object'
import { readMap } from '@/platform/json/readers'
import { type Of, record } from '@/platform/json/record'
import { fail, ok, type Result } from '@/platform/result/result'

/**
 * Opens the envelope of the account services, for `createClient`: its data, or a refusal where it holds none. Only the
 * usual statuses may bring one: a broken service sends data, too.
 */
export function openBaseModel(answer: unknown): Result<unknown, Refusal> {
  if (!isJsonObject(answer)) throw new TypeError('The answer is no object')
  const data = readMap(answer.data)
  if (Object.keys(data).length > 0) return ok(data)
  const { status, message } = BaseModel.read(answer)
  return fail({ kind: 'refused', code: status, message, answer })
}

/** What the user reads of a failed call: the server's own words for a refusal. */
export function baseFailureText(failure: HttpFailure | Refusal): string {
  const message = failure.kind === 'refused' ? failure.message : ''
  return message || 'Đã có lỗi xảy ra. Vui lòng thử lại'
}

const BaseModel = record({ status: text(), message: text() })

/** A refused one-time password. */
export const OTPFail = record({
  isDisableOtp: bool('is_disable_otp'),
  errorMessage: text('error_message'),
})
export type OTPFail = Of<typeof OTPFail>
