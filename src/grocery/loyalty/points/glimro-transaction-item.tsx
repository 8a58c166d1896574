/*
 * Draws one row of the points history and opens the detail page on a tap. The whole transaction is
 * handed to that page as a prop, so it needs no request of its own. The row has a fixed height,
 * and long names and dates are cut off instead of wrapping.
 */
import { Icon } from '@/common/ui/media/icon'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { formatCurrency } from '@/platform/format/money'
import { useNavigator } from '@/platform/navigation/use-route'
import { GlimroTransactionDetailPage } from './glimro-transaction-detail-page'
import type { TransactionItemEntity } from './transactions-api'

/** A transaction in the history; a tap tells all about it. */
export function GlimroTransactionItem({ transaction }: { transaction: TransactionItemEntity }) {
  const navigator = useNavigator()
  const { transactionImage, transactionName, transactionDate, glimroAmount, glimroType } = transaction
  // Only the exact text "received" gets a plus and the success colours; any other type, an empty
  // one included, is shown as spent. An amount of 1250 reads "+ 1.250" when received and "- 1.250"
  // when used, so the sign comes from the type and not from the number.
  const isReceived = glimroType === 'received'
  return (
    <button
      type="button"
      className="flex h-78 w-full items-center gap-12 border-b border-line px-16 text-left active:bg-surface"
      onClick={() => void navigator.push(<GlimroTransactionDetailPage transaction={transaction} />)}
    >
      <GroceryPicture url={transactionImage} width={44} height={44} />
      <span className="min-w-0 grow">
        <strong className="block truncate">{transactionName}</strong>
        <span className="mt-4 flex items-center gap-8">
          <span className="truncate text-muted">{transactionDate}</span>
          <strong
            className={`shrink-0 rounded-4 px-8 py-2 text-12 ${isReceived ? 'bg-success-tint text-success' : 'bg-brand-tint text-brand'}`}
          >
            {isReceived ? '+' : '-'} {formatCurrency(glimroAmount)}
          </strong>
        </span>
      </span>
      <Icon name="chevronDown" className="size-16 -rotate-90 text-muted" />
    </button>
  )
}
