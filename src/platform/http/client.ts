import { parseJson } from '../json/json'
import type { Codec } from '../json/record'
import { fail, ok, type Result } from '../result/result'
import { type Answer, type RequestOptions, request, type TransportFailure } from './request'

export type HttpFailure =
  | TransportFailure
  /** The server answered with a status that the client doesn't take; `answer` holds what it said. */
  | { kind: 'status'; status: number; answer: unknown }
  /** The answer is missing, isn't JSON, or isn't what the reader expects. */
  | { kind: 'unreadable'; error: unknown }

/** A server's refusal inside a good answer, for clients whose envelope tells of one. */
export interface Refusal {
  kind: 'refused'
  code: string
  message: string
  /** The whole answer: some screens show the data that came with a refusal. */
  answer: unknown
}

export interface ClientSettings<F> {
  base: () => string
  /** Asked for every request, so that no call can send another's token. */
  headers?: () =>
    | Readonly<Record<string, string | undefined>>
    | Promise<Readonly<Record<string, string | undefined>>>
  timeout?: number
  /** Which statuses bring an answer; 200 to 299 when absent. */
  accepts?: (status: number) => boolean
  /** Takes the answer out of the service's envelope, or tells what the envelope refuses. */
  open?: (answer: unknown) => Result<unknown, F>
}

type CallOptions<T> = Omit<RequestOptions, 'base' | 'path' | 'method'> & {
  /** What the answer is read as; without it, the decoded JSON. */
  as?: Codec<T>
  /** Another service than the client's own, with the same headers and envelope. */
  base?: string
}

/** The client of one wing: its base address, its headers and its envelope over the common requests. */
export interface Client<F> {
  get<T = unknown>(path: string, options?: CallOptions<T>): Promise<Result<T, HttpFailure | F>>
  post<T = unknown>(
    path: string,
    body?: unknown,
    options?: CallOptions<T>,
  ): Promise<Result<T, HttpFailure | F>>
  put<T = unknown>(
    path: string,
    body?: unknown,
    options?: CallOptions<T>,
  ): Promise<Result<T, HttpFailure | F>>
  delete<T = unknown>(path: string, options?: CallOptions<T>): Promise<Result<T, HttpFailure | F>>
}

export function createClient<F = never>(settings: ClientSettings<F>): Client<F> {
  const { accepts = (status) => status >= 200 && status <= 299, open } = settings

  const call = async <T>(
    method: RequestOptions['method'],
    path: string,
    { as, headers, ...options }: CallOptions<T>,
  ): Promise<Result<T, HttpFailure | F>> => {
    const answer = await request({
      base: settings.base(),
      ...(settings.timeout !== undefined && { timeout: settings.timeout }),
      ...options,
      method,
      path,
      headers: { ...(await settings.headers?.()), ...headers },
    })
    if (!answer.ok) return answer
    if (!accepts(answer.value.status)) return fail(statusFailure(answer.value))
    try {
      const json = parseJson(answer.value.text)
      const content = open ? open(json) : ok(json)
      if (!content.ok) return content
      return ok(as ? as.read(content.value) : (content.value as T))
    } catch (error) {
      return fail({ kind: 'unreadable', error })
    }
  }

  return {
    get: (path, options = {}) => call('GET', path, options),
    post: (path, body, options = {}) => call('POST', path, { ...options, body }),
    put: (path, body, options = {}) => call('PUT', path, { ...options, body }),
    delete: (path, options = {}) => call('DELETE', path, options),
  }
}

function statusFailure({ status, text }: Answer): HttpFailure {
  try {
    return { kind: 'status', status, answer: parseJson(text) }
  } catch {
    return { kind: 'status', status, answer: text }
  }
}
