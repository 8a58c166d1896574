/*
 * Picks the form of a request's body from its files and content type, sends it and flattens the
 * answer. It runs in a worker or, where there is none, in the caller's own thread.
 */
import { sendableHeaders } from '../http/headers'
import { type Answer, request, type TransportFailure } from '../http/request'
import { isJsonObject } from '../json/json-object'
import { textForm } from '../json/text-form'
import { mapResult, type Result } from '../result/result'
import type { IsolateHttpRequest } from './isolate-http'

/**
 * A `Headers` object can't be cloned into a message, so they travel as pairs.
 */
export type PlainAnswer = Omit<Answer, 'headers'> & { headers: [string, string][] }

/** Sends a request of plain data, and answers in plain data. */
export async function sendPlain({
  url,
  files = [],
  body,
  ...options
}: IsolateHttpRequest): Promise<Result<PlainAnswer, TransportFailure>> {
  const type = sendableHeaders(options.headers ?? {}).get('content-type') ?? ''
  // Files decide first: with one present, even a urlencoded type gives a multipart form.
  const isMultipart = files.length > 0 || /multipart/i.test(type)
  const isForm = /x-www-form-urlencoded/i.test(type)
  // A body that is no JSON object brings no fields to a form.
  const fields = isJsonObject(body) ? Object.entries(body) : []

  let sent = body
  if (isMultipart) {
    const form = new FormData()
    for (const [name, value] of fields) form.append(name, textForm(value))
    for (const { field, content, filename } of files) form.append(field, content, filename)
    sent = form
  } else if (isForm) {
    sent = new URLSearchParams(fields.map(([name, value]) => [name, textForm(value)]))
  }
  const answer = await request({ ...options, base: url, path: '', body: sent })
  return mapResult(answer, ({ headers, ...rest }) => ({ ...rest, headers: [...headers] }))
}
