import { formatCurrencyD } from '@/platform/format/money'
import type { TopupHistory } from './history-api'
import { transactionStatus } from './transaction-status'
import { transactionTime } from './transaction-time'

interface TopupHistoryItemProps {
  item: TopupHistory
  onTap: (orderCode: string) => void
}

/** Money that went into somebody's wallet. */
export function TopupHistoryItem({ item, onTap }: TopupHistoryItemProps) {
  const status = transactionStatus(item.transactionStatus)
  return (
    <button
      type="button"
      disabled={item.orderCode === ''}
      onClick={() => onTap(item.orderCode)}
      className="flex w-full flex-col gap-6 bg-white p-16 text-left enabled:active:bg-surface"
    >
      <span className="flex w-full justify-between gap-12 leading-20">
        <span className="min-w-0 text-body">Nạp tiền Ví Grelby - {item.buyerPhoneNumber}</span>
        <b className="shrink-0 text-16">-{formatCurrencyD(item.totalAmount)}</b>
      </span>
      <span className="flex w-full justify-between gap-12">
        <b style={{ color: status?.color }}>{status?.title}</b>
        <span className="text-muted">{transactionTime(item.transactionDate)}</span>
      </span>
    </button>
  )
}
