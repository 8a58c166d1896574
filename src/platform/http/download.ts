import { fail, ok, type Result } from '../result/result'
import type { HttpFailure } from './client'
import { exchange, type RequestOptions } from './request'

/** Fetches a file: a picture, an archive. It may lie elsewhere by now, so nothing goes along that says who asks. */
export async function download(
  address: string,
  options: Pick<RequestOptions, 'timeout' | 'signal'> = {},
): Promise<Result<Blob, HttpFailure>> {
  const answer = await exchange({ ...options, base: address, path: '', mayRedirect: true })
  if (!answer.ok) return answer
  const { status, headers, chunks } = answer.value
  if (status < 200 || status > 299) return fail({ kind: 'status', status, answer: undefined })
  return ok(new Blob(chunks, { type: headers.get('content-type') ?? '' }))
}
