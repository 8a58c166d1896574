import { useEffect } from 'react'
import { useLifecycle } from '@/platform/navigation/use-route'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { openPage } from '../base/wallet-pages'
import { periodOf } from './entry'
import { EntryRow } from './entry-row'
import { fetchTransactions } from './transactions'

/** The newest movements of the wallet's money; who has none yet sees nothing of it. */
export default function LatestTransactions() {
  const latest = useOwnBloc(() => new Fetched(() => fetchTransactions(1, periodOf(undefined), 5)))
  const { answer, isLoading } = useBloc(latest)
  useEffect(() => void latest.load(), [latest])
  useLifecycle({ onResume: () => void latest.load() })

  if (!answer || (answer.ok && answer.value.entries.length === 0)) return null
  const link = 'h-44 px-16 text-14 font-medium text-wallet disabled:text-faint'
  return (
    <section aria-label={title} className="mt-16">
      <div className="flex items-center justify-between pl-16">
        <h2 className="text-16 font-semibold">{title}</h2>
        {answer.ok ? (
          <button type="button" onClick={() => void openPage('transactions')} className={link}>
            Xem tất cả
          </button>
        ) : (
          <button type="button" disabled={isLoading} onClick={() => void latest.load()} className={link}>
            Tải lại
          </button>
        )}
      </div>
      {answer.ok &&
        answer.value.entries.map((entry, place) => <EntryRow key={entry.id || place} {...entry} />)}
    </section>
  )
}

const title = 'Giao dịch gần đây'
