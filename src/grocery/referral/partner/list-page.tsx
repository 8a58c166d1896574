/*
 * Lays out a pull-to-refresh scroller with the caller's content on top and a paged list beneath.
 * The `PagedList` holds the state; this component subscribes to it, opens it, and turns its status
 * into a spinner, an error with a retry, or the items. Pulling down runs the caller's `onRefresh`,
 * which has to reload the list itself, while further pages are requested from the list directly.
 */
import { type ReactNode, useEffect, useState } from 'react'
import { AwesomeListView } from '@/common/ui/frame/awesome-list-view'
import { BrandSpinner } from '@/common/ui/kit/brand-spinner'
import { RefreshIndicator } from '@/common/ui/scroll/refresh-indicator'
import { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { Scroller } from '@/common/ui/scroll/scroller'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { showToast } from '@/common/ui/toast/show-toast'
import type { PagedList } from '@/platform/state/paged-list'
import { useBloc, useSignal } from '@/platform/state/use-bloc'
import { partnerFailureText } from './partner-client'

interface ListPageProps<T, Answer, Filter> {
  list: PagedList<T, Answer, Filter>
  /** What the list is called. */
  label: string
  /** Stands above the list and scrolls with it. */
  above: ReactNode
  /** Draws an item. */
  children: (item: T) => ReactNode
  empty: ReactNode
  /** Pulled down, the whole page is loaded anew: `list.refresh()`, and what stands above. */
  onRefresh: () => Promise<{ ok: boolean }>
  onScrolled?: () => void
  onLoadMore?: () => void
}

/** A page that ends in a list, which comes page by page. */
export function ListPage<T, Answer, Filter>({
  list,
  label,
  above,
  children,
  empty,
  onRefresh,
  onScrolled = () => {},
  onLoadMore = () => {},
}: ListPageProps<T, Answer, Filter>) {
  const { status, filter, items, nextPage, failure } = useBloc(list)
  const [scroller] = useState(() => new ScrollController())
  useSignal(scroller.scrolled, onScrolled)
  // Runs again whenever `list` is another instance, so the caller must keep one instance across
  // renders rather than create it inline.
  useEffect(() => void list.open(), [list])

  const refresh = async () => {
    const { ok } = await onRefresh()
    // Reads `list.state` after the wait, because `status` still holds the value from the render
    // that created this function. The toast is for a list that is still loaded; a failed list
    // already shows its own error and retry.
    if (!ok && list.state.status === 'loaded') showToast('Không tải được dữ liệu.', { status: 'warning' })
  }
  // The caller's hook runs before the request starts, so it is told even if the page then fails.
  const loadMore = () => {
    onLoadMore()
    return list.loadMore()
  }

  // With `nextPage` at 'none' the list view gets no load handler at all. 'loading' and 'failed'
  // are passed on as they are, and other values become 'resting'.
  return (
    <Scroller controller={scroller}>
      <RefreshIndicator onRefresh={refresh} />
      {above}
      <AwesomeListView
        // Another filter's next page may still be on its way: this one's doesn't wait for it.
        key={JSON.stringify(filter)}
        items={items}
        keyOf={list.keyOf}
        label={label}
        placeholder={
          status === 'loading' ? (
            <LoadingList />
          ) : (
            status === 'failed' && (
              <div className="py-32">
                <ErrorLoadingPage message={partnerFailureText(failure)} onRetry={() => void list.load()} />
              </div>
            )
          )
        }
        empty={empty}
        onLoadMore={nextPage === 'none' ? undefined : loadMore}
        paging={nextPage === 'loading' || nextPage === 'failed' ? nextPage : 'resting'}
        className="pb-[env(safe-area-inset-bottom)]"
      >
        {(item) => <div className="border-b border-line">{children(item)}</div>}
      </AwesomeListView>
    </Scroller>
  )
}

const LoadingList = () => (
  <div role="status" className="flex flex-col items-center gap-8 py-32 text-center">
    <BrandSpinner />
    <p className="mt-8 text-16 font-medium">Sắp tải xong danh sách</p>
    <p className="text-muted">Đợi chút xíu nữa bạn nhé.</p>
  </div>
)
