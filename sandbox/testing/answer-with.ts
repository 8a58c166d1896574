import { getResponse, type RequestHandler } from 'msw'
import { onTestFinished } from 'vitest'
import { tryParseJson } from '@/platform/json/json'
import { readBody } from '../read-body'

export interface SentRequest {
  method: string
  url: string
  /** The names are in lower case. */
  headers: Record<string, string>
  /** Decoded JSON, a form's fields, or text. */
  body: unknown
}

/** Whether a request is for one of the wing's pictures: they come late, and only once on each phone. */
export const isForPicture = ({ url }: SentRequest): boolean => url.includes('/zv_resource/')

/**
 * Answers the requests of the running test, with the sandbox's own answers or others. A request that nobody answers
 * fails as if there were no network, and is named in the console.
 */
export function answerWith(...handlers: RequestHandler[]) {
  const requests: SentRequest[] = []
  const original = globalThis.fetch
  onTestFinished(() => {
    globalThis.fetch = original
  })

  globalThis.fetch = async (input, init) => {
    const request = new Request(input, init)
    const { method, url, headers, signal } = request
    signal.throwIfAborted()
    // A test may look at it before the body could be read.
    const written = typeof init?.body === 'string' ? (tryParseJson(init.body) ?? init.body) : undefined
    const sent: SentRequest = { method, url, headers: Object.fromEntries(headers), body: written }
    requests.push(sent)
    sent.body = await readBody(request)
    const aborted = new Promise<never>((_, reject) => {
      signal.addEventListener('abort', () => reject(signal.reason))
    })
    const response = await Promise.race([getResponse(handlers, request), aborted])
    if (!response) console.error(`Nobody answers ${method} ${url}`)
    if (!response || response.type === 'error') throw new TypeError('Failed to fetch')
    return response
  }

  return {
    /** What was sent so far, in order. */
    requests,
    /** Answers from now on, before the earlier ones. */
    add: (...more: RequestHandler[]) => void handlers.unshift(...more),
  }
}
