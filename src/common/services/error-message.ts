import { maybe } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** The error object of every digital-goods answer; status 1 means success. */
export const ErrorMessage = record({
  status: maybe.int(),
  message: maybe.text(),
  errorCode: maybe.text('error_code'),
})
export type ErrorMessage = Of<typeof ErrorMessage>

/** An answer that tells only whether it went well. */
export const AbsRest = record({ error: maybe.one(ErrorMessage) })
export type AbsRest = Of<typeof AbsRest>
