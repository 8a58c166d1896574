import { openPage } from '../base/wallet-pages'
import type { Entry } from './entry'

/** A movement of money; a tap opens all that is known of it. */
export const EntryRow = ({ title, time, amount, isIncome, status, reference }: Entry) => (
  <button
    type="button"
    onClick={() => void openPage('transaction_detail', reference)}
    className="mx-16 flex w-[calc(100%-32px)] items-start gap-12 border-line border-b py-12 text-left active:bg-surface"
  >
    <span className="min-w-0 grow">
      <span className="line-clamp-2 text-14 font-medium">{title}</span>
      <span className="mt-4 block text-12 text-muted">{time.format('HH:mm - dd/MM/yyyy')}</span>
    </span>
    <span className="shrink-0 text-right">
      <b className={`block text-14 ${isIncome ? 'text-success' : ''}`}>{amount}</b>
      <span className="mt-4 block text-12" style={{ color: status.color }}>
        {status.label}
      </span>
    </span>
  </button>
)
