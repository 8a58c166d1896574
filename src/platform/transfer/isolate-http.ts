import type { HeaderValues } from '../http/headers'
import type { Answer, Method, TransportFailure } from '../http/request'
import { fail, mapResult, type Result } from '../result/result'
import { after } from '../time/timer'
import { IsolateRunner } from './isolate-runner'
import { type PlainAnswer, sendPlain } from './send-plain'

/** A request that can be handed to a worker: plain data and files. */
export interface IsolateHttpRequest {
  url: string
  method?: Method
  query?: Readonly<Record<string, string>>
  headers?: HeaderValues
  /** Written as JSON, or as the fields of a form where there are files or the headers name a form's type. */
  body?: unknown
  files?: readonly HttpFile[]
  /** Milliseconds from sending to the whole answer. */
  timeout?: number
}

export interface HttpFile {
  field: string
  filename: string
  content: Blob
}

/**
 * Sends one request from a worker of its own, so that writing large bodies and reading large answers never holds up
 * the screen. Any status brings an answer. The worker ends with it, with the time-out or with the signal.
 */
export async function isolateHttp(
  request: IsolateHttpRequest,
  { signal }: { signal?: AbortSignal } = {},
): Promise<Result<Answer, TransportFailure>> {
  if (signal?.aborted) return fail({ kind: 'cancelled' })
  const answer = typeof Worker === 'undefined' ? sendPlain(request) : inWorker(request, signal)
  return mapResult(await answer, ({ headers, ...rest }) => ({ ...rest, headers: new Headers(headers) }))
}

async function inWorker(
  request: IsolateHttpRequest,
  signal: AbortSignal | undefined,
): Promise<Result<PlainAnswer, TransportFailure>> {
  const worker = new Worker(new URL('./http-worker.ts', import.meta.url), { type: 'module' })
  const runner = new IsolateRunner<IsolateHttpRequest, Result<PlainAnswer, TransportFailure>>(worker, request)
  let stop = (_: TransportFailure['kind']) => {}
  const stopped = new Promise<Result<never, TransportFailure>>((resolve) => {
    stop = (kind) => resolve(fail({ kind }))
  })
  const cancel = () => stop('cancelled')
  signal?.addEventListener('abort', cancel)
  const stopTimer = request.timeout === undefined ? () => {} : after(request.timeout, () => stop('timeout'))
  try {
    return await Promise.race([runner.start(), stopped])
  } finally {
    stopTimer()
    signal?.removeEventListener('abort', cancel)
    runner.stop()
  }
}
