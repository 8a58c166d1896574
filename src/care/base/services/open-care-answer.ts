import type { HttpFailure, Refusal } from '@/platform/http/client'
import { one } from '@/platform/json/fields'
import { tryParseJson } from '@/platform/json/json'
import { isJsonObject, type JsonObject } from '@/platform/json/json-object'
import { readText } from '@/platform/json/readers'
import { type Codec, record } from '@/platform/json/record'
import { fail, ok, type Result } from '@/platform/result/result'

/** For calls that give the whole answer: the record of its data and that of what stands beside it. */
export const careAnswer = <D, M>(data: Codec<D>, metaData: Codec<M>) =>
  record({ data: one(data), metaData: one(metaData) })

/**
 * Opens the envelope of the care services. The newer form holds "result", with "data" and "metaData" or with the data
 * itself, and a "status" of its own; the older form is the status, with "data" in it.
 */
export function openCareAnswer(
  answer: unknown,
  { whole = false } = {},
): Result<unknown, HttpFailure | Refusal> {
  if (!isJsonObject(answer)) throw new TypeError('The answer is no object')
  const { result } = answer
  const content: JsonObject = !('result' in answer)
    ? { data: answer.data }
    : isJsonObject(result) && 'data' in result
      ? result
      : { data: result }
  const { data, metaData } = content

  const status = statusIn(answer)
  if (!status) throw new TypeError('The answer has no status')
  if (!isSuccess(status.code)) return fail({ kind: 'refused', ...status, answer })
  if (data === undefined || data === null) return fail({ kind: 'empty' })
  return ok(whole ? { data, metaData } : data)
}

/** Whether an answer says itself how it went. */
export function tellsStatus(text: string): boolean {
  const answer = tryParseJson(text)
  return isJsonObject(answer) && statusIn(answer) !== undefined
}

const isSuccess = (code: string) => code === '0' || code === '200'

function statusIn(answer: JsonObject): { code: string; message: string } | undefined {
  // A result without a status is one.
  if ('result' in answer && !('status' in answer)) return { code: '0', message: 'ok' }
  const told = 'result' in answer ? answer.status : answer
  const { code, status, message } = isJsonObject(told) ? told : {}
  const known = [code, status].map(readText).find((text) => text.trim() !== '')
  return known === undefined ? undefined : { code: known, message: readText(message) }
}
