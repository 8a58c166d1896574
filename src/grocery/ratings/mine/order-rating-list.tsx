import type { ReactNode } from 'react'
import { AwesomeListView } from '@/common/ui/frame/awesome-list-view'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { NothingFound } from '@/grocery/base/ui/nothing-found'
import { useBloc } from '@/platform/state/use-bloc'
import { EmptyRating } from './empty-rating'
import type { OrderRatingListCubit } from './order-rating-list-cubit'

interface OrderRatingListProps<T> {
  cubit: OrderRatingListCubit<T>
  label: string
  children: (order: T) => ReactNode
}

/** What a tab shows: its orders, why there are none, or what went wrong. */
export function OrderRatingList<T extends { orderNumber: string }>({
  cubit,
  label,
  children,
}: OrderRatingListProps<T>) {
  const { isLoading, pages, error } = useBloc(cubit)
  const orders = pages.flatMap((page) => page.orders)
  const last = pages.at(-1)

  return (
    <div className="relative isolate size-full">
      {error !== undefined ? (
        <div className="size-full bg-white">
          <NothingFound
            title={error}
            message="Vui lòng thử lại sau"
            buttonText="Thử lại"
            onPressed={() => void cubit.load()}
          />
        </div>
      ) : last && orders.length === 0 && last.skip === 0 ? (
        <EmptyRating content={last.emptyRating} />
      ) : (
        <AwesomeListView
          items={orders}
          // New orders push others onto the next page, which then come twice.
          keyOf={({ orderNumber }, index) => `${index} ${orderNumber}`}
          label={label}
          onRefresh={() => cubit.refresh()}
          onLoadMore={last?.skip ? () => cubit.loadMore() : undefined}
          className="pb-[env(safe-area-inset-bottom)]"
        >
          {(order) => <div className="pb-8">{children(order)}</div>}
        </AwesomeListView>
      )}
      {isLoading && (
        <div className="absolute inset-0 z-3">
          <CentredSpinner />
        </div>
      )}
    </div>
  )
}
