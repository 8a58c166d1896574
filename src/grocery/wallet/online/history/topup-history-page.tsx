import { PagedListView } from '@/common/ui/frame/paged-list-view'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { openPage } from '@/grocery/base/grocery-pages'
import { isFiltering, recentMonths } from '@/grocery/base/history-filter/history-filter'
import { showHistoryFilter } from '@/grocery/base/history-filter/show-history-filter'
import { LoadingFailed, NothingFound } from '@/grocery/base/ui/nothing-found'
import { PageBar } from '@/grocery/base/ui/page-bar'
import { showSnackBar } from '@/grocery/base/ui/show-snack-bar'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { topupHistory } from './topup-history'
import { TopupHistoryItem } from './topup-history-item'
import { transactionStatuses } from './transaction-status'

/** Whose wallets the buyer has topped up, and when. */
export default function TopupHistoryPage() {
  const history = useOwnBloc(topupHistory)
  const { filter, items } = useBloc(history)
  const isFiltered = isFiltering(filter)

  const choose = async () => {
    const chosen = await showHistoryFilter(filter, {
      months: recentMonths({ hasPresent: true }),
      statuses: transactionStatuses,
    })
    if (!chosen) return
    showSnackBar({ type: 'success', message: 'Đã áp dụng bộ lọc', duration: 1000 })
    await history.load(chosen)
  }

  return (
    <main className="flex size-full flex-col bg-surface">
      <PageBar
        title="Lịch sử nạp tiền"
        showBottomBorder
        actions={
          isFiltered || items.length > 0
            ? [
                <button
                  key="filter"
                  type="button"
                  aria-label="Bộ lọc"
                  aria-pressed={isFiltered}
                  onClick={() => void choose()}
                  className="flex size-44 items-center justify-center"
                >
                  <ZVResourceImage
                    image={isFiltered ? 'icon24_filtering' : 'icon24_badge_number'}
                    width={24}
                    height={24}
                  />
                </button>,
              ]
            : []
        }
      />
      <div className="min-h-0 grow">
        <PagedListView
          list={history}
          label="Lịch sử nạp tiền"
          // Pulled down, it shows all again.
          {...(isFiltered && { onRefresh: () => history.load({}) })}
          failed={(retry) => <LoadingFailed onRetry={retry} />}
          empty={
            isFiltered ? (
              <NothingFound
                image="img_chi_dai_not_found"
                title="Chưa tìm thấy kết quả bạn mong muốn"
                message="Thử nhập từ khóa hoặc thay đổi bộ lọc bạn nhé."
                buttonText="Thay đổi bộ lọc"
                onPressed={() => void choose()}
              />
            ) : (
              <div className="whitespace-pre-line">
                <NothingFound
                  image="img_no_transaction"
                  title="Bạn chưa có giao dịch nạp tiền"
                  message={'Muốn tìm đơn đã nạp tiền\nVào đây có đủ, xem liền bạn ơi.'}
                />
              </div>
            )
          }
        >
          {(item, _, above) => {
            const isFirst = item.groupDate !== above?.groupDate
            return (
              <>
                {isFirst && (
                  <h2 className="flex h-48 items-center truncate bg-[#fafafa] px-16 text-16 font-bold">
                    {item.groupDate}
                  </h2>
                )}
                <div className={isFirst ? '' : 'border-t border-line'}>
                  <TopupHistoryItem
                    item={item}
                    onTap={(orderCode) => void openPage('GrelbyWalletOrderDetail', { orderCode })}
                  />
                </div>
              </>
            )
          }}
        </PagedListView>
      </div>
    </main>
  )
}
