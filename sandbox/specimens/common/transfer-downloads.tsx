/*
 * Starts twelve downloads together and shows for each number whether it waits, runs or has ended.
 * The running numbers come from filesOnTheWay, and the results are kept in local state as the
 * promises settle.
 */
import { useState } from 'react'
import { useBloc } from '@/platform/state/use-bloc'
import { downloadFile } from '@/platform/transfer/download-file'
import { filesOnTheWay, slowFileHost } from '../../answers/common/slow-files'

const numbers = Array.from({ length: 12 }, (_, index) => index + 1)

/** Twelve files at once, of which nine come at a time. */
function Downloads() {
  const running = useBloc(filesOnTheWay)
  // Keyed by file number; a number without an entry hasn't ended. An entry takes precedence over
  // the running list when a row is labelled.
  const [ended, setEnded] = useState<Readonly<Record<number, string>>>({})

  const start = () => {
    setEnded({})
    for (const number of numbers) {
      // Merges into the latest state because downloads end in any order: spreading the `ended`
      // captured by this closure would drop the results of the others.
      void downloadFile(`${slowFileHost}/${number}`, `specimens/${number}`).then(({ ok }) =>
        setEnded((known) => ({ ...known, [number]: ok ? 'Xong' : 'Tải thất bại' })),
      )
    }
  }

  return (
    <div className="flex flex-col gap-8 text-14">
      <button type="button" className="h-36 rounded-4 bg-brand px-16 text-white" onClick={start}>
        Tải 12 tệp
      </button>
      <p role="status">Đang tải: {running.length}</p>
      <ol className="grid grid-cols-2 gap-6">
        {numbers.map((number) => (
          <li key={number}>
            Tệp {number}: {ended[number] ?? (running.includes(number) ? 'Đang tải' : 'Đang chờ')}
          </li>
        ))}
      </ol>
    </div>
  )
}

export default { 'Twelve downloads at once': <Downloads /> }
