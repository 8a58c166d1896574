import { parseJson, tryParseJson } from '../json/json'
import type { Codec, Of } from '../json/record'
import { fail, ok, type Result } from '../result/result'
import type { HeaderValues } from './headers'
import { type Answer, type RequestOptions, request, type TransportFailure } from './request'

export type HttpFailure =
  | TransportFailure
  /** The server answered with a status that the client doesn't take; `answer` holds what it said. */
  | { kind: 'status'; status: number; answer: unknown }
  /** The status was good, but there is no answer. */
  | { kind: 'empty' }
  /** The answer isn't JSON, or isn't what the reader expects. */
  | { kind: 'unreadable'; error: unknown }
  /** From clients that renew tokens: there is no new one to be had, and the buyer has to sign in again. Nothing was done. */
  | { kind: 'sessionOver' }
  /** Nothing was done, and another try may help: the request couldn't be made ready, for the `reason` if there is one. */
  | { kind: 'notSent'; reason?: HttpFailure | Refusal }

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
  headers?: () => HeaderValues | Promise<HeaderValues>
  timeout?: number
  /** Which statuses bring an answer; 200 to 299 when absent. */
  accepts?: (status: number) => boolean
  /**
   * What this service wants done around every request: it may change the request, send it any number of times, and
   * change the answer before that is read. Each `send` asks for the `headers` anew, so that a second one carries a
   * renewed token; the request's own headers hold before them.
   */
  around?: (request: RequestOptions, send: SendRequest) => Promise<Result<Answer, HttpFailure | F>>
  /** Takes the answer out of the service's envelope, or tells what the envelope refuses. `as` will read it, if given. */
  open?: (answer: unknown, as: Codec<unknown> | undefined) => Result<unknown, HttpFailure | F>
}

export type SendRequest = (request: RequestOptions) => Promise<Result<Answer, TransportFailure>>

type CallOptions<C> = Omit<RequestOptions, 'base' | 'path' | 'method' | 'mayRedirect'> & {
  /** What reads the answer; without it, the decoded JSON comes. */
  as?: C
  /** Another service than the client's own, with the same headers and envelope. */
  base?: string
}

type Call<F> = <C extends Codec<unknown> = Codec<unknown>>(
  path: string,
  options?: CallOptions<C>,
) => Promise<Result<Of<C>, HttpFailure | F>>

type Send<F> = <C extends Codec<unknown> = Codec<unknown>>(
  path: string,
  body?: unknown,
  options?: CallOptions<C>,
) => Promise<Result<Of<C>, HttpFailure | F>>

/** The client of one wing: its base address, its headers and its envelope over the common requests. */
export interface Client<F> {
  readonly get: Call<F>
  readonly post: Send<F>
  readonly put: Send<F>
  readonly delete: Call<F>
}

/** Reads an answer that came as JSON, as it was asked for before its reader had been loaded. */
export function readAnswer<C extends Codec<unknown>, F>(
  answer: Result<unknown, F>,
  as: C,
): Result<Of<C>, F | HttpFailure> {
  if (!answer.ok) return answer
  try {
    return ok(as.read(answer.value) as Of<C>)
  } catch (error) {
    return fail({ kind: 'unreadable', error })
  }
}

export function createClient<F = never>(settings: ClientSettings<F>): Client<F> {
  const { accepts = (status) => status >= 200 && status <= 299, open = ok } = settings
  const { around = (request, send) => send(request) } = settings

  const send: SendRequest = async (options) =>
    request({ ...options, headers: { ...(await settings.headers?.()), ...options.headers } })

  const call = async <C extends Codec<unknown>>(
    method: RequestOptions['method'],
    path: string,
    { as, ...options }: CallOptions<C>,
  ): Promise<Result<Of<C>, HttpFailure | F>> => {
    const { timeout } = settings
    const asked = {
      base: settings.base(),
      ...(timeout !== undefined && { timeout }),
      ...options,
      method,
      path,
    }
    const answer = await around(asked, send)
    if (!answer.ok) return answer
    const { status, text } = answer.value
    if (!accepts(status)) return fail({ kind: 'status', status, answer: tryParseJson(text) ?? text })
    if (text.trim() === '') return fail({ kind: 'empty' })
    try {
      const content = open(parseJson(text), as)
      return as ? readAnswer(content, as) : (content as Result<Of<C>, HttpFailure | F>)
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
