/*
 * Renders one tab of the points history by filtering a shared paged list, with views for loading,
 * failure and emptiness. A month heading is drawn when an item's month differs from that of the
 * item above it in the filtered list. Nothing is sorted here, so a month that returns later gets
 * its heading again. At the top the month is compared with an empty text, so a first item without
 * a month gets no heading.
 */
import { PagedListView } from '@/common/ui/frame/paged-list-view'
import { groceryAddresses } from '@/grocery/base/core/grocery-addresses'
import { genderTitle } from '@/grocery/base/core/grocery-shared'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { Shimmer } from '@/grocery/base/ui/shimmer'
import { LoyaltyErrorPage } from '../loyalty-error-page'
import type { GlimroHistory } from './glimro-history'
import { GlimroTransactionItem } from './glimro-transaction-item'

interface TransactionListProps {
  /**
   * Shared with the other tabs. The type below only hides items on the client; it isn't sent with
   * the request.
   */
  history: GlimroHistory
  /** Only those with points that were used, or received. */
  type: 'used' | 'received' | undefined
}

/** The transactions of a tab under the names of their months. */
export const TransactionList = ({ history, type }: TransactionListProps) => (
  <PagedListView
    list={history}
    only={(item) => !type || item.glimroType === type}
    loading={<LoadingTransactions />}
    failed={(retry) => (
      <LoyaltyErrorPage
        image="img_payment_failed"
        title="Chưa lấy được thông tin lịch sử giao dịch của bạn"
        subtitle="Có chút lỗi nhỏ. Thử lại bạn nhé."
        buttonText="Thử lại"
        onTap={retry}
      />
    )}
    empty={<NoTransactions />}
  >
    {(item, _, above) => (
      <>
        {item.groupMonthYear !== (above?.groupMonthYear ?? '') && (
          <h2 className="flex h-48 items-center bg-[#fafafa] px-16 text-16 font-bold">
            <span className="truncate">Tháng {item.groupMonthYear}</span>
          </h2>
        )}
        <GlimroTransactionItem transaction={item} />
      </>
    )}
  </PagedListView>
)

/**
 * Ten rows stand in for the list. The status role and its label give screen readers something to
 * announce, since the grey shapes have no text.
 */
const LoadingTransactions = () => (
  <div role="status" aria-label="Đang tải">
    {Array.from({ length: 10 }, (_, row) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: they are all the same
      <LoadingItemTransaction key={row} />
    ))}
  </div>
)

/**
 * The row height of 78 and the picture size of 44 match GlimroTransactionItem, so rows keep their
 * place when the real ones arrive. Change them together.
 */
const LoadingItemTransaction = () => (
  <div className="flex h-78 items-center gap-16 px-16">
    <Shimmer className="size-44 shrink-0 rounded-8" />
    <div className="grow">
      <Shimmer className="h-12 rounded-6" />
      <Shimmer className="mt-12 h-12 rounded-6" />
    </div>
  </div>
)

/**
 * Reuses the error page's layout although nothing has failed, so its button leads to the shop
 * instead of retrying. The address is worked out at the tap, not while rendering.
 */
const NoTransactions = () => (
  <div className="flex size-full flex-col">
    <LoyaltyErrorPage
      image="img_payment_failed"
      title="Chưa có giao dịch Glimro"
      subtitle={`Đi chợ cùng Grelby ngay để bắt đầu tích lũy Glimro ${genderTitle()} nhé.`}
      buttonText="Đi chợ ngay"
      onTap={() => void goToUrl(groceryAddresses.WEB_HOME_URL())}
    />
  </div>
)
