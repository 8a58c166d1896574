/*
 * Joins a paged list of orders to the view that scrolls it, and supplies what stands in for the
 * rows. A refusal is told in the server's words, while another failure, or an empty message, gets
 * a general text. The retry comes from the list view itself. How an order looks is left to the
 * caller, so both tabs share this.
 */
import type { ReactNode } from 'react'
import { PagedListView } from '@/common/ui/frame/paged-list-view'
import { NothingFound } from '@/grocery/base/ui/nothing-found'
import { useBloc } from '@/platform/state/use-bloc'
import { EmptyRating } from './empty-rating'
import type { OrderList } from './order-list'

interface OrderRatingListProps<T> {
  list: OrderList<T>
  label: string
  /** Which orders are shown; all of them when absent. */
  only?: ((order: T) => boolean) | undefined
  /**
   * Draws one order; the gap below it is added here.
   */
  children: (order: T) => ReactNode
}

/** What a tab shows: its orders, why there are none, or what went wrong. */
export function OrderRatingList<T>({ list, label, only, children }: OrderRatingListProps<T>) {
  // Taken from the latest answer, so it is undefined before the first one, and no empty view is
  // handed over until then.
  const emptyRating = useBloc(list, { select: ({ answer }) => answer?.emptyRating })
  return (
    <PagedListView
      list={list}
      label={label}
      {...(only && { only })}
      className="pb-[env(safe-area-inset-bottom)]"
      failed={(retry, failure) => (
        <div className="bg-white">
          <NothingFound
            title={(failure?.kind === 'refused' && failure.message) || 'Unexpected error'}
            message="Vui lòng thử lại sau"
            buttonText="Thử lại"
            onPressed={retry}
          />
        </div>
      )}
      empty={emptyRating && <EmptyRating content={emptyRating} />}
    >
      {(order) => <div className="pb-8">{children(order)}</div>}
    </PagedListView>
  )
}
