import { type ReactNode, useRef } from 'react'
import { CircularLoading } from '@/common/ui/kit/circular-loading'
import { LongList } from '@/common/ui/scroll/long-list'
import { RefreshIndicator } from '@/common/ui/scroll/refresh-indicator'
import type { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { Scroller, useHasScroller } from '@/common/ui/scroll/scroller'
import { type LoadMore, type Paging, usePaging } from '@/common/ui/scroll/use-paging'
import { SnappingHeader } from './snapping-header'

export interface AwesomeListViewProps<T> {
  items: readonly T[]
  /** Distinct and lasting: it keeps an item's state when others come or go. */
  keyOf: (item: T, index: number) => string | number
  children: (item: T, index: number) => ReactNode
  /** Shown when there are no items. */
  empty?: ReactNode
  /** Takes the place of the items, for instance while a search runs. */
  placeholder?: ReactNode
  /** Stays at the top and shrinks between two heights. */
  header?: { view: ReactNode; maxExtent: number; minExtent: number }
  onRefresh?: (() => Promise<unknown>) | undefined
  /** Fetches the next page; absent once the last one is there. */
  onLoadMore?: LoadMore | undefined
  /** How the next page stands, where someone else keeps that; the view remembers only its own requests. */
  paging?: Paging | undefined
  pagingIndicator?: ReactNode
  /** Stands below the items. */
  footer?: ReactNode
  /** Items beside each other in a row, and the pixels between them. */
  columns?: number
  gap?: number
  /** The space around the items. */
  className?: string
  controller?: ScrollController | undefined
  label?: string
}

/**
 * Items and the means to fetch more of them; `PagedListView` draws a whole `PagedList` with it. Inside a scroller it is a
 * part of that one, else it has its own.
 */
export function AwesomeListView<T>({ controller, ...props }: AwesomeListViewProps<T>) {
  if (useHasScroller()) return <PagedList {...props} />
  return (
    <Scroller controller={controller}>
      <div className="flex min-h-full flex-col">
        <PagedList {...props} />
      </div>
    </Scroller>
  )
}

function PagedList<T>({
  items,
  keyOf,
  children,
  empty,
  placeholder,
  header,
  onRefresh,
  onLoadMore,
  paging: told,
  pagingIndicator = defaultPagingIndicator,
  footer,
  columns,
  gap,
  className = '',
  label,
}: Omit<AwesomeListViewProps<T>, 'controller'>) {
  const end = useRef<HTMLDivElement>(null)
  const { paging: own, loadMore } = usePaging(end, onLoadMore)
  const paging = told ?? own
  const replacement = placeholder || (items.length === 0 && empty)

  return (
    <div className="flex grow flex-col">
      {header && (
        <SnappingHeader maxExtent={header.maxExtent} minExtent={header.minExtent}>
          {header.view}
        </SnappingHeader>
      )}
      {onRefresh && <RefreshIndicator onRefresh={onRefresh} />}
      {replacement ? (
        <div className="flex grow flex-col">{replacement}</div>
      ) : (
        <div className={className}>
          <LongList items={items} keyOf={keyOf} columns={columns} gap={gap} label={label}>
            {children}
          </LongList>
          {paging === 'loading' && pagingIndicator}
          {paging === 'failed' && <FailedPage onRetry={loadMore} />}
          {footer}
        </div>
      )}
      <div ref={end} />
    </div>
  )
}

const defaultPagingIndicator = (
  <div className="flex justify-center py-16">
    <CircularLoading size={24} lineWidth={1} />
  </div>
)

/** Stands below a list whose next page couldn't be loaded. */
export const FailedPage = ({ onRetry }: { onRetry: () => void }) => (
  <div role="alert" className="flex items-center justify-center gap-8 p-16 text-14 text-muted">
    Không tải được dữ liệu.
    <button type="button" className="-my-12 py-12 font-medium text-info" onClick={onRetry}>
      Thử lại
    </button>
  </div>
)
