import { writeJson } from '../json/json'
import { fail, ok, type Result } from '../result/result'
import { joinAddress, type Query } from './address'
import { type HeaderValues, sendableHeaders } from './headers'

export type Method = 'GET' | 'POST' | 'PUT' | 'DELETE' | 'PATCH'

export interface RequestOptions {
  base: string
  path: string
  method?: Method
  query?: Query | undefined
  /** Built for this one request. */
  headers?: HeaderValues
  /** Says of a POST that it only reads: a client that sends some requests again may do so with this one. */
  isReading?: boolean
  /** Written as JSON; a form (`URLSearchParams`, `FormData`), a file, bytes or text goes out as it is. */
  body?: unknown
  /** How long the connection and, after that, each wait for more of the answer may take, in milliseconds. */
  timeout?: number
  signal?: AbortSignal | undefined
  /** Lets the request leave although the module is being closed. */
  keepalive?: boolean
  /**
   * Follows when the server names another address. Services never do that: whoever answered from there would get
   * the buyer's token and what was sent.
   */
  mayRedirect?: boolean
}

export interface Answer {
  status: number
  headers: Headers
  text: string
}

export type TransportFailure =
  | { kind: 'timeout' }
  /**
   * No connection, or the answer broke off: whether the server acted is unknown, unless the phone was offline and the
   * request hasn't left it.
   */
  | { kind: 'unreachable'; hasLeft?: false }
  | { kind: 'cancelled' }

/**
 * Sends one request and reads the whole answer, whatever its status. Nothing is repeated, cached or sent ahead:
 * some addresses send an SMS or spend a turn when they are merely read.
 */
export async function request(options: RequestOptions): Promise<Result<Answer, TransportFailure>> {
  const answer = await exchange(options)
  if (!answer.ok) return answer
  const { status, headers, chunks } = answer.value
  const decoder = decoderFor(headers)
  const text = chunks.map((chunk) => decoder.decode(chunk, { stream: true })).join('')
  return ok({ status, headers, text: text + decoder.decode() })
}

/** What `request` does, for answers that aren't text. */
export async function exchange({ timeout = 60_000, signal, ...options }: RequestOptions) {
  const control = new AbortController()
  // Outside of the try: a request that can't be made is a fault of the caller and no failure of the network.
  const [address, init] = prepare(options)
  if (signal?.aborted) return fail({ kind: 'cancelled' as const })

  let stopped: 'timeout' | 'cancelled' | undefined
  const stop = (kind: typeof stopped) => {
    stopped = kind
    control.abort()
  }
  const cancel = () => stop('cancelled')
  signal?.addEventListener('abort', cancel)
  let timer: ReturnType<typeof setTimeout> | undefined
  const wait = () => {
    clearTimeout(timer)
    timer = setTimeout(stop, timeout, 'timeout')
  }

  const wasOffline = isOffline()
  try {
    wait()
    const { status, headers, body } = await fetch(address, { ...init, signal: control.signal })
    const chunks: BufferSource[] = []
    const reader = body?.getReader()
    while (reader) {
      wait()
      const { done, value } = await reader.read()
      if (done) break
      chunks.push(value)
    }
    return ok({ status, headers, chunks })
  } catch {
    await pageIsBack
    if (stopped) return fail({ kind: stopped })
    return fail({
      kind: 'unreachable' as const,
      ...(wasOffline && isOffline() && { hasLeft: false as const }),
    })
  } finally {
    clearTimeout(timer)
    signal?.removeEventListener('abort', cancel)
  }
}

/** Only a no is sure: a phone may have a network that leads nowhere. */
export const isOffline = (): boolean => globalThis.navigator?.onLine === false

/**
 * A page that is left or loaded anew breaks its requests off, and still runs for a moment. Nobody may take that for their
 * end: what was sent would be forgotten that the next page has to look up.
 */
let pageIsBack: Promise<unknown> | undefined
globalThis.addEventListener?.('pagehide', () => {
  pageIsBack = new Promise((resolve) => addEventListener('pageshow', resolve, { once: true }))
})

/** What `fetch` takes. A `Request` would take as long to make as it takes to send, before the first screen of all. */
function prepare({
  base,
  path,
  query,
  method = 'GET',
  headers = {},
  body,
  keepalive = false,
  mayRedirect = false,
}: RequestOptions): [address: URL, init: RequestInit] {
  if (method === 'GET' && body !== undefined) throw new TypeError(`GET ${path} can't have a body`)
  const sent = sendableHeaders(headers)
  const isForm = body instanceof FormData || body instanceof URLSearchParams
  const isReady = isForm || typeof body === 'string' || body instanceof Blob || isBytes(body)
  // The browser names these types itself, for a form with the boundary between its parts.
  if (isForm || (body instanceof Blob && body.type)) sent.delete('content-type')
  if (!isReady && body !== undefined && !sent.has('content-type'))
    sent.set('content-type', 'application/json; charset=utf-8')
  const init: RequestInit = {
    method,
    headers: sent,
    body: isReady ? body : body === undefined ? null : writeJson(body),
    keepalive,
    cache: 'no-store',
    redirect: mayRedirect ? 'follow' : 'error',
  }
  return [new URL(joinAddress(base, path, query), globalThis.location?.href), init]
}

const isBytes = (body: unknown): body is ArrayBuffer | ArrayBufferView<ArrayBuffer> =>
  body instanceof ArrayBuffer || ArrayBuffer.isView(body)

/** Answers without a charset, or with an unknown one, are UTF-8, as all of these services write them. */
function decoderFor(headers: Headers): TextDecoder {
  const charset = /charset="?([\w-]+)/i.exec(headers.get('content-type') ?? '')?.[1]
  try {
    return new TextDecoder(charset)
  } catch {
    return new TextDecoder()
  }
}
