import { AwesomeListView } from '@/common/ui/frame/awesome-list-view'
import { WidgetEmpty } from '@/grocery/shared/kit/widget-empty'
import type { TransactionItemEntity } from '../wallet-records'
import { TransactionItemWidget } from './transaction-item-widget'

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
      <WidgetEmpty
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
            <TransactionItemWidget item={item} />
          </div>
        </>
      )
    }}
  </AwesomeListView>
)
