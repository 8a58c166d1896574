import { type ReactNode, type RefObject, useEffect, useRef } from 'react'
import { LongList } from '@/common/ui/scroll/long-list'
import { useScroller } from '@/common/ui/scroll/scroller'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import type { PagedList } from '@/platform/state/paged-list'
import { useBloc, useSignal } from '@/platform/state/use-bloc'

export interface PagedGridProps<T, Answer, Filter> {
  list: PagedList<T, Answer, Filter>
  children: (item: T, index: number) => ReactNode
  /** Shown when the service has sent all, and there is nothing. */
  empty: ReactNode
  /** Stands there until the first page has come. */
  loading?: ReactNode
  /** Stands there when it couldn't be loaded. */
  failed?: (retry: () => void) => ReactNode
  /** Stands below the items as long as more may come; without it, a spinner does while they are on their way. */
  coming?: ReactNode
  /** Stands below the last item. */
  end?: ReactNode
  columns?: number
  gap?: number
  /** What the button says that asks again for a page that failed. */
  retryLabel?: ReactNode
}

/** A list that comes page by page, in columns, inside the page's own scroller. */
export function PagedGrid<T, Answer, Filter>({
  list,
  children,
  empty,
  loading = <Spinner />,
  failed = (retry) => <ErrorLoadingPage onRetry={retry} />,
  coming,
  end,
  columns = 2,
  gap = 8,
  retryLabel = 'Thử lại',
}: PagedGridProps<T, Answer, Filter>) {
  const { status, items, nextPage } = useBloc(list)
  useEffect(() => void list.open(), [list])
  const rows = useRef<HTMLDivElement>(null)
  useLoadOnDrag(list, rows)
  if (status === 'loading') return loading
  if (status === 'failed') return failed(() => void list.load())
  if (items.length === 0 && nextPage === 'none') return empty
  return (
    <>
      <div ref={rows}>
        <LongList
          items={items}
          keyOf={list.keyOf}
          columns={columns}
          gap={gap}
          onEnd={nextPage === 'waiting' ? () => void list.loadMore() : undefined}
        >
          {children}
        </LongList>
      </div>
      {coming && (nextPage === 'waiting' || nextPage === 'loading') && (
        // Whoever flings down to its end must still be near the last item, which asks for more.
        <div className="max-h-dvh overflow-clip">{coming}</div>
      )}
      {nextPage === 'loading' && !coming && <Spinner />}
      {nextPage === 'failed' && (
        <button
          type="button"
          className="mx-auto block p-16 text-14 text-info"
          onClick={() => void list.loadMore()}
        >
          {retryLabel}
        </button>
      )}
      {nextPage === 'none' && end}
    </>
  )
}

/**
 * Has the next page ready before a buyer who scrolls on needs it. One that has failed is asked for again, once in each
 * drag.
 */
function useLoadOnDrag<T, Answer, Filter>(
  list: PagedList<T, Answer, Filter>,
  rows: RefObject<HTMLElement | null>,
): void {
  const scroller = useScroller()
  const hasTried = useRef(false)
  useSignal(scroller.dragged, (direction) => {
    const { nextPage } = list.state
    const isWanted = nextPage === 'waiting' || (nextPage === 'failed' && !hasTried.current)
    // Tabs may share the scroller; those that aren't shown are inert.
    if (!isWanted || direction === 'toStart' || !rows.current || rows.current.closest('[inert]')) return
    const end = rows.current.getBoundingClientRect().bottom
    // Further blocks may follow, and the buyer may be there by now.
    if (end < 0 || end - innerHeight > fiveRows) return
    hasTried.current = nextPage === 'failed'
    void list.loadMore()
  })
  useSignal(scroller.ended, () => {
    hasTried.current = false
  })
}

/** Of products in two columns, in pixels. */
const fiveRows = 2000

const Spinner = () => (
  <div className="h-80">
    <CentredSpinner />
  </div>
)
