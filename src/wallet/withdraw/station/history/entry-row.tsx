/*
 * Draws one entry of a station's history, with the title and icon of its type, its amount and, if
 * it has one, its status. The content is built once and then wrapped in a button for a withdrawal,
 * or in a plain box for other entries.
 */
import { formatCurrencyD } from '@/platform/format/money'
import { Picture } from '../../../base/kit/picture'
import { openPage } from '../../../base/wallet-pages'
import { type Entry, isWithdrawal, statusOf, transactionOf } from './entry'
import type { HistoryType } from './history-type'
import { statusLooks } from './status-looks'

interface EntryRowProps {
  entry: Entry
  types: readonly HistoryType[]
}

/** A transaction; a tap on a withdrawal tells more of it. */
export function EntryRow({ entry, types }: EntryRowProps) {
  // An entry whose type isn't in the list still gets a row, just without title and icon.
  const { stationTitleSub, icon } = types.find(({ stationType }) => stationType === entry.stationType) ?? {}
  const status = statusOf(entry)
  // Cuts towards zero: 1500.9 becomes 1500 and -1500.9 becomes -1500. The plus sign goes by the
  // cut amount, so 0.4 shows as 0 without one.
  const amount = Math.trunc(entry.amount)
  const content = (
    <>
      {icon && <Picture url={icon} width={28} height={28} />}
      <span className="min-w-0 grow">
        <b className="block">{stationTitleSub}</b>
        <span className="block text-12 text-muted">{entry.description}</span>
      </span>
      <span className="shrink-0 text-right">
        <b className="block">
          {amount > 0 && '+'}
          {formatCurrencyD(amount)}
        </b>
        {status && (
          <span className={`block text-12 ${statusLooks[status].color}`}>{statusLooks[status].text}</span>
        )}
      </span>
    </>
  )
  // Shared by both wrappers, so rows that can be tapped line up with those that can't.
  const look = 'flex min-h-60 w-full items-center gap-12 bg-white px-16 py-12 text-left text-14'
  return isWithdrawal(entry) ? (
    <button
      type="button"
      onClick={() => void openPage('station_transaction', { transaction: transactionOf(entry) })}
      className={`active:bg-surface ${look}`}
    >
      {content}
    </button>
  ) : (
    <div className={look}>{content}</div>
  )
}
