import { writeJson } from '../json/json'
import { fail, ok, type Result } from '../result/result'
import { joinAddress, type Query } from './address'
import { sendableHeaders } from './headers'

export type Method = 'GET' | 'POST' | 'PUT' | 'DELETE' | 'PATCH'

export interface RequestOptions {
  base: string
  path: string
  method?: Method
  query?: Query | undefined
  /** Built for this one request: a header that is absent or empty is not sent. */
  headers?: Readonly<Record<string, string | undefined>>
  /** Written as JSON; a `URLSearchParams`, `FormData`, blob or text goes out as it is. */
  body?: unknown
  /** How long the connection and, after that, each wait for more of the answer may take. */
  timeout?: number
  signal?: AbortSignal | undefined
  /** Lets the request leave although the module is being closed. */
  keepalive?: boolean
}

export interface Answer {
  status: number
  text: string
  headers: Headers
}

export type TransportFailure =
  | { kind: 'timeout' }
  /** No connection, or the answer broke off: whether the server acted is unknown. */
  | { kind: 'unreachable' }
  | { kind: 'cancelled' }

/**
 * Sends one request and reads the whole answer, whatever its status. Nothing is repeated, cached or sent ahead:
 * some addresses send an SMS or spend a turn when they are merely read.
 */
export async function request(options: RequestOptions): Promise<Result<Answer, TransportFailure>> {
  const {
    base,
    path,
    method = 'GET',
    query,
    headers = {},
    body,
    timeout = 60_000,
    signal,
    keepalive,
  } = options
  const control = new AbortController()
  const cancel = () => control.abort('cancelled')
  if (signal?.aborted) return fail({ kind: 'cancelled' })
  signal?.addEventListener('abort', cancel)
  let timer: ReturnType<typeof setTimeout> | undefined
  const wait = () => {
    clearTimeout(timer)
    timer = setTimeout(() => control.abort('timeout'), timeout)
  }

  try {
    wait()
    const response = await fetch(joinAddress(base, path, query), {
      method,
      headers: { ...contentType(body), ...sendableHeaders(headers) },
      body: bodyOf(body) ?? null,
      signal: control.signal,
      cache: 'no-store',
      ...(keepalive && { keepalive }),
    })
    const text = await readText(response, wait)
    return ok({ status: response.status, text, headers: response.headers })
  } catch (error) {
    if (!control.signal.aborted) {
      // fetch tells a broken connection by a TypeError; anything else is a fault of the call.
      if (error instanceof TypeError) return fail({ kind: 'unreachable' })
      throw error
    }
    return fail({ kind: control.signal.reason === 'timeout' ? 'timeout' : 'cancelled' })
  } finally {
    clearTimeout(timer)
    signal?.removeEventListener('abort', cancel)
  }
}

async function readText(response: Response, wait: () => void): Promise<string> {
  // Answers without a charset are UTF-8, as all of these services write them.
  const charset = /charset="?([\w-]+)/i.exec(response.headers.get('content-type') ?? '')?.[1]
  const decoder = decoderFor(charset)
  const reader = response.body?.getReader()
  if (!reader) return ''
  let text = ''
  for (;;) {
    wait()
    const { done, value } = await reader.read()
    if (done) return text + decoder.decode()
    text += decoder.decode(value, { stream: true })
  }
}

function decoderFor(charset = 'utf-8'): TextDecoder {
  try {
    return new TextDecoder(charset)
  } catch {
    return new TextDecoder()
  }
}

const isReady = (body: unknown) =>
  typeof body === 'string' ||
  body instanceof URLSearchParams ||
  body instanceof FormData ||
  body instanceof Blob ||
  body instanceof ArrayBuffer ||
  ArrayBuffer.isView(body)

const contentType = (body: unknown): Record<string, string> =>
  body === undefined || isReady(body) ? {} : { 'content-type': 'application/json; charset=utf-8' }

const bodyOf = (body: unknown) =>
  body === undefined || isReady(body) ? (body as BodyInit | undefined) : writeJson(body)
