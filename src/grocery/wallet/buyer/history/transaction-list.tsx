/*
 * Shows one tab's share of a transaction history by filtering the shared paged list, with month
 * headings put between the rows. Loading and paging stay with the history, so the same instance
 * can serve several lists that differ in their predicate.
 */
import { PagedListView } from '@/common/ui/frame/paged-list-view'
import { NothingFound } from '@/grocery/base/ui/nothing-found'
import { useBloc } from '@/platform/state/use-bloc'
import type { TransactionItemEntity } from '../wallet-records'
import type { TransactionHistory } from './transaction-history'
import { TransactionItem } from './transaction-item'

interface TransactionListProps {
  history: TransactionHistory
  /** Which transactions belong here. */
  holds: (item: TransactionItemEntity) => boolean
  label: string
}

/** Transactions below the months in which they were made. */
export function TransactionList({ history, holds, label }: TransactionListProps) {
  // Looks at the unfiltered items: if 20 are loaded and the predicate rejects them all, the empty
  // text says that this kind is lacking, not that there are no transactions.
  const hasOthers = useBloc(history, { select: ({ items }) => items.length > 0 })
  return (
    <PagedListView
      list={history}
      only={holds}
      label={label}
      failed={(retry) => (
        <NothingFound
          image="img_connection_error"
          message="Có chút lỗi nhỏ. Thử lại bạn nhé."
          buttonText="Thử lại"
          onPressed={retry}
        />
      )}
      empty={
        hasOthers ? (
          <NothingFound
            image="img_no_transaction"
            title="Chưa có dữ liệu bạn mong muốn"
            message="Quay lại sau bạn nhé"
          />
        ) : (
          <NothingFound image="img_no_transaction" message="Không tìm thấy thông tin giao dịch" />
        )
      }
    >
      {(item, _, above) => {
        // The first row has nothing above it and so gets a heading. Months 05, 05, 04 give
        // headings on rows one and three; this relies on the items of a month being adjacent.
        const isFirstOfMonth = item.groupMonthYear !== above?.groupMonthYear
        return (
          <>
            {isFirstOfMonth && (
              <h2 className="flex h-48 items-center truncate bg-[#fafafa] px-16 text-16 font-bold">
                Tháng {item.groupMonthYear}
              </h2>
            )}
            <div className={isFirstOfMonth ? '' : 'border-t border-line'}>
              <TransactionItem item={item} />
            </div>
          </>
        )
      }}
    </PagedListView>
  )
}
