import type { HttpFailure } from '../http/client'
import { fail, type Result } from '../result/result'
import { type DownloadPort, type DownloadReport, serveDownloads } from './serve-downloads'

interface DownloadOptions {
  /** Hears the size in bytes when the first of them come; -1 when the server doesn't tell it. */
  onStart?: (total: number) => void
  /** Hears how many bytes have come since the last time. */
  onProgress?: (count: number) => void
}

/**
 * Downloads a file into `files`, under the given name, in a background worker. Nine downloads run at once and the
 * others wait for their turn; one that fails leaves no file.
 */
export function downloadFile(
  url: string,
  name: string,
  callbacks: DownloadOptions = {},
): Promise<Result<undefined, HttpFailure>> {
  const id = ++lastId
  return new Promise((done) => {
    tasks.set(id, { ...callbacks, done, received: undefined })
    port ??= startWorker()
    port.postMessage({ id, url, name })
  })
}

interface DownloadTask extends DownloadOptions {
  done: (result: Result<undefined, HttpFailure>) => void
  received: number | undefined
}

const tasks = new Map<number, DownloadTask>()
let lastId = 0
let port: DownloadPort | undefined

function startWorker(): DownloadPort {
  if (typeof Worker === 'undefined') {
    const { port1, port2 } = new MessageChannel()
    serveDownloads(port2)
    port1.onmessage = hear
    return port1
  }
  const worker = new Worker(new URL('./download-worker.ts', import.meta.url), { type: 'module' })
  worker.onmessage = hear
  // A worker that broke down answers nobody; the next download starts another.
  worker.onerror = () => {
    worker.terminate()
    port = undefined
    for (const [id, { done }] of tasks) {
      tasks.delete(id)
      done(fail({ kind: 'unreachable' }))
    }
  }
  return worker
}

function hear({ data }: MessageEvent<DownloadReport>): void {
  const task = tasks.get(data.id)
  if (!task) return
  if (data.kind === 'done') {
    tasks.delete(data.id)
    task.done(data.result)
    return
  }
  if (task.received === undefined) task.onStart?.(data.total)
  task.onProgress?.(data.received - (task.received ?? 0))
  task.received = data.received
}
