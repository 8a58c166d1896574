import { AwesomeListView } from '@/common/ui/frame/awesome-list-view'
import { NothingFound } from '@/grocery/base/ui/nothing-found'
import type { TransactionItemEntity } from '../wallet-records'
import { TransactionItem } from './transaction-item'

interface TransactionListProps {
  items: readonly TransactionItemEntity[]
  label: string
  onLoadMore?: (() => Promise<unknown>) | undefined
}

/** Transactions below the months in which they were made. */
export const TransactionList = ({ items, label, onLoadMore }: TransactionListProps) => (
  <AwesomeListView
    items={items}
    label={label}
    // The server gives them no id.
    keyOf={(_, index) => index}
    onLoadMore={onLoadMore}
    empty={
      <NothingFound
        image="img_no_transaction"
        title="Chưa có dữ liệu bạn mong muốn"
        message="Quay lại sau bạn nhé"
      />
    }
  >
    {(item, index) => {
      const isFirstOfMonth = item.groupMonthYear !== items[index - 1]?.groupMonthYear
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
  </AwesomeListView>
)
