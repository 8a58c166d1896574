/*
 * Starts twelve downloads with one tap and draws a row with a progress bar for each. The downloads
 * report through callbacks, which change finds the right row for by its number; the count of
 * running ones is worked out from the rows at each render.
 */
import { useState } from 'react'
import { downloadFile } from '@/platform/transfer/download-file'
import { slowFileHost } from '../answers/device/slow-files'

/**
 * A row goes from waiting to running to done or failed, and may fail without ever running. total
 * stays 0 until the download starts.
 */
interface Download {
  number: number
  received: number
  total: number
  state: 'waiting' | 'running' | 'done' | 'failed'
}

/** Twelve files at once, of which nine come at a time. */
function Downloads() {
  const [downloads, setDownloads] = useState<readonly Download[]>([])
  // Works on the newest list rather than the one from the render, so callbacks that arrive close
  // together do not overwrite each other. A number that is not in the list changes nothing.
  const change = (number: number, next: (download: Download) => Partial<Download>) =>
    setDownloads((all) =>
      all.map((download) => (download.number === number ? { ...download, ...next(download) } : download)),
    )

  const start = () => {
    const numbers = Array.from({ length: 12 }, (_, index) => index + 1)
    // The rows have to exist before the downloads begin, because change only edits rows and never
    // adds one.
    setDownloads(numbers.map((number) => ({ number, received: 0, total: 0, state: 'waiting' })))
    for (const number of numbers) {
      void downloadFile(`${slowFileHost}/${number}`, `specimens/${number}`, {
        onStart: (total) => change(number, () => ({ total, state: 'running' })),
        // count is treated as the size of the latest piece and added up: pieces of 100 and 50 give
        // 150.
        onProgress: (count) => change(number, ({ received }) => ({ received: received + count })),
      }).then(({ ok }) => change(number, () => ({ state: ok ? 'done' : 'failed' })))
    }
  }

  // Derived from the rows, so it cannot drift from them. In the bar below, a total of 0 becomes a
  // max of 1, since a progress element needs a max above zero.
  const running = downloads.filter(({ state }) => state === 'running').length
  return (
    <div className="flex flex-col gap-8 text-12">
      <button type="button" className="h-36 rounded-4 bg-brand px-16 text-14 text-white" onClick={start}>
        Tải 12 tệp
      </button>
      <p role="status">Đang tải: {running}</p>
      <ol className="flex flex-col gap-6">
        {downloads.map(({ number, received, total, state }) => (
          <li key={number} className="flex items-center gap-8">
            <span className="w-20 text-right">{number}</span>
            <progress className="h-6 grow accent-brand" value={received} max={total || 1} />
            <span className={`w-72 ${state === 'failed' ? 'text-error' : 'text-muted'}`}>{texts[state]}</span>
          </li>
        ))}
      </ol>
    </div>
  )
}

/**
 * Has one text for each state, so a state added to Download needs one here too.
 */
const texts = { waiting: 'Đang chờ', running: 'Đang tải', done: 'Xong', failed: 'Tải thất bại' }

export default { 'Twelve downloads at once': <Downloads /> }
