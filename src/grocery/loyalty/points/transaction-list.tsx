import { useRef } from 'react'
import { BrandSpinner } from '@/common/ui/kit/brand-spinner'
import { LongList } from '@/common/ui/scroll/long-list'
import { Scroller } from '@/common/ui/scroll/scroller'
import { useNearViewport } from '@/common/ui/scroll/use-near-viewport'
import { groceryAddresses } from '@/grocery/base/core/grocery-addresses'
import { genderTitle } from '@/grocery/base/core/grocery-shared'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { Shimmer } from '@/grocery/base/ui/shimmer'
import { useBloc } from '@/platform/state/use-bloc'
import { LoyaltyErrorPage } from '../loyalty-error-page'
import { GlimroTransactionItem } from './glimro-transaction-item'
import type { ListTransactionBloc } from './list-transaction-bloc'

interface TransactionListProps {
  bloc: ListTransactionBloc
  /** Only those with points that were used, or received. */
  type: 'used' | 'received' | undefined
  isShown: boolean
}

/** The transactions of a tab under the names of their months. */
export function TransactionList({ bloc, type, isShown }: TransactionListProps) {
  const { transactions, hasMore } = useBloc(bloc)
  const items = type ? transactions.filter(({ glimroType }) => glimroType === type) : transactions
  if (items.length === 0 && !hasMore) return <NoTransactions />
  return (
    <Scroller>
      <LongList items={items} keyOf={(_, place) => place}>
        {(item, place) => (
          <>
            {item.groupMonthYear !== (items[place - 1]?.groupMonthYear ?? '') && (
              <h2 className="flex h-48 items-center bg-[#fafafa] px-16 text-16 font-bold">
                <span className="truncate">Tháng {item.groupMonthYear}</span>
              </h2>
            )}
            <GlimroTransactionItem transaction={item} />
          </>
        )}
      </LongList>
      {hasMore && (
        <NextPage
          key={transactions.length}
          isFirst={items.length === 0}
          isEnabled={isShown}
          onNear={() => void bloc.loadMore()}
        />
      )}
    </Scroller>
  )
}

interface NextPageProps {
  isFirst: boolean
  isEnabled: boolean
  onNear: () => void
}

/** Asks for more when the buyer comes to the end. */
function NextPage({ isFirst, isEnabled, onNear }: NextPageProps) {
  const end = useRef<HTMLDivElement>(null)
  useNearViewport(end, onNear, { isEnabled, margin: 100 })
  return (
    <div ref={end} role="status" aria-label="Đang tải">
      {isFirst ? (
        Array.from({ length: 10 }, (_, row) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: they are all the same
          <LoadingItemTransaction key={row} />
        ))
      ) : (
        <div className="flex h-50 items-center justify-center">
          <BrandSpinner />
        </div>
      )}
    </div>
  )
}

const LoadingItemTransaction = () => (
  <div className="flex h-78 items-center gap-16 px-16">
    <Shimmer className="size-44 shrink-0 rounded-8" />
    <div className="grow">
      <Shimmer className="h-12 rounded-6" />
      <Shimmer className="mt-12 h-12 rounded-6" />
    </div>
  </div>
)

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
