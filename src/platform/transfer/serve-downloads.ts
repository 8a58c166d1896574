import type { HttpFailure } from '../http/client'
import type { Result } from '../result/result'
import { ok } from '../result/result'
import { files } from '../storage/files'
import { fetchFile } from './fetch-file'

/** One end of the line between the module and its downloads: a worker, its own scope, or a port. */
export interface DownloadPort {
  postMessage(message: DownloadOrder | DownloadReport): void
  onmessage: ((event: MessageEvent) => void) | null
}

export interface DownloadOrder {
  id: number
  url: string
  name: string
}

export type DownloadReport =
  | { kind: 'progress'; id: number; received: number; total: number }
  | { kind: 'done'; id: number; result: Result<undefined, HttpFailure> }

const most = 9

/** Carries out the orders that come, in their order and nine at a time. */
export function serveDownloads(port: DownloadPort): void {
  const waiting: DownloadOrder[] = []
  let running = 0

  const startNext = () => {
    const order = running < most ? waiting.shift() : undefined
    if (!order) return
    running++
    void carryOut(order, port).finally(() => {
      running--
      startNext()
    })
  }
  port.onmessage = ({ data }: MessageEvent<DownloadOrder>) => {
    waiting.push(data)
    startNext()
  }
}

async function carryOut({ id, url, name }: DownloadOrder, port: DownloadPort): Promise<void> {
  const onProgress = (received: number, total: number) =>
    port.postMessage({ kind: 'progress', id, received, total })
  let result: Result<undefined, HttpFailure>
  try {
    const file = await fetchFile(url, onProgress)
    if (file.ok) await files.write(name, file.value)
    result = file.ok ? ok(undefined) : file
  } catch (error) {
    // The phone is full, or the address is none.
    result = { ok: false, failure: { kind: 'unreadable', error: String(error) } }
  }
  port.postMessage({ kind: 'done', id, result })
}
