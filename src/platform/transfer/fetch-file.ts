import type { HttpFailure } from '../http/client'
import { fail, ok, type Result } from '../result/result'

/** Fetches a file of at least one byte. Nothing goes along that says who asks. */
export async function fetchFile(
  url: string,
  /** Hears the bytes so far, and all of them; -1 when the server doesn't tell. */
  onProgress: (received: number, total: number) => void,
  /** Ends it as a connection does that breaks off. */
  signal?: AbortSignal,
): Promise<Result<Blob, HttpFailure>> {
  const request = new Request(url, { headers: { accept }, cache: 'no-store' })
  const control = new AbortController()
  signal?.addEventListener('abort', () => control.abort(), { once: true })
  let timer: ReturnType<typeof setTimeout> | undefined
  const wait = () => {
    clearTimeout(timer)
    timer = setTimeout(() => control.abort(), longestPause)
  }
  try {
    wait()
    const response = await fetch(request, { signal: control.signal })
    if (response.status !== 200) {
      control.abort()
      return fail({ kind: 'status', status: response.status, answer: undefined })
    }
    const total = Number(response.headers.get('content-length') ?? -1)
    const chunks: BufferSource[] = []
    const reader = response.body?.getReader()
    let received = 0
    while (reader) {
      wait()
      const { done, value } = await reader.read()
      if (done) break
      chunks.push(value)
      received += value.length
      onProgress(received, total)
    }
    if (received === 0) return fail({ kind: 'empty' })
    return ok(new Blob(chunks, { type: response.headers.get('content-type') ?? '' }))
  } catch {
    return fail({ kind: control.signal.aborted ? 'timeout' : 'unreachable' })
  } finally {
    clearTimeout(timer)
  }
}

// A server that falls silent must not hold a place for ever.
const longestPause = 60_000

const accept = 'text/html,application/xhtml+xml,application/xml;q=0.9,image/webp,image/apng,*/*;q=0.8'
