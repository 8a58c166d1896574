import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react'
import { useVisibleShare } from '@/common/ui/scroll/use-visible-share'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { showToast } from '@/common/ui/toast/show-toast'
import type { ListFailure, PagedList } from '@/platform/state/paged-list'
import { useBloc } from '@/platform/state/use-bloc'
import { ErrorLoadingPage } from '../state/error-loading-page'
import { AwesomeListView, type AwesomeListViewProps } from './awesome-list-view'

interface PagedListViewProps<T, Answer, Filter>
  extends Pick<
    AwesomeListViewProps<T>,
    'header' | 'pagingIndicator' | 'className' | 'controller' | 'label' | 'columns' | 'gap'
  > {
  list: PagedList<T, Answer, Filter>
  /** Draws an item. The one above it tells whether a new day or month begins here. */
  children: (item: T, index: number, above: T | undefined) => ReactNode
  /** Which items are shown, where a view leaves some out; all of them when absent. */
  only?: (item: T) => boolean
  /** Shown when the service has sent all, and there is nothing. */
  empty: ReactNode
  /** Stands in place of the first page until it has come. */
  loading?: ReactNode
  /** Stands there when it couldn't be loaded. */
  failed?: (retry: () => void, failure: ListFailure | undefined) => ReactNode
  /** Stands below the last item. */
  end?: ReactNode
  /** What pulling does, where it isn't loading the same list anew; `null` where the page around it sees to that. */
  onRefresh?: (() => Promise<unknown>) | null
}

/**
 * A list that comes page by page, in all its forms. It loads the list when nobody has yet, loads it anew when it is
 * pulled down, and fetches the next page as the buyer nears the end.
 */
export function PagedListView<T, Answer, Filter>({
  list,
  children,
  only,
  empty,
  loading = <CentredSpinner />,
  failed = (retry) => <ErrorLoadingPage onRetry={retry} />,
  end,
  onRefresh = () => refresh(list),
  ...view
}: PagedListViewProps<T, Answer, Filter>) {
  const { status, items: all, pages, nextPage, failure } = useBloc(list)
  useEffect(() => void list.open(), [list])
  const items = only ? all.filter(only) : all

  const placeholder = status !== 'loaded' && (
    <div className="grid grow">
      {status === 'loading' ? loading : failed(() => void list.load(), failure)}
    </div>
  )

  return (
    <AwesomeListView
      {...view}
      items={items}
      keyOf={list.keyOf}
      placeholder={placeholder}
      empty={nextPage === 'none' && empty}
      onRefresh={status === 'loading' ? undefined : (onRefresh ?? undefined)}
      onLoadMore={nextPage === 'none' ? undefined : () => list.loadMore()}
      paging={nextPage === 'loading' || nextPage === 'failed' ? nextPage : 'resting'}
      footer={
        nextPage === 'none'
          ? end
          : // The others may all be on later pages.
            only && nextPage === 'waiting' && <Wanted key={pages} onSeen={() => void list.loadMore()} />
      }
    >
      {(item, index) => children(item, index, items[index - 1])}
    </AwesomeListView>
  )
}

async function refresh<T, Answer, Filter>(list: PagedList<T, Answer, Filter>): Promise<void> {
  const answer = await list.refresh()
  if (!answer.ok && list.state.status === 'loaded')
    showToast('Không tải được dữ liệu.', { status: 'warning' })
}

/** Asks as long as the buyer looks at it, and not from a tab or a page that they have left. */
function Wanted({ onSeen }: { onSeen: () => void }) {
  const element = useRef<HTMLDivElement>(null)
  const [isSeen, setIsSeen] = useState(false)
  const ask = useEffectEvent(onSeen)
  useVisibleShare(element, (share) => setIsSeen(share > 0))
  // A list draws its first rows before the others, which push this out of sight.
  useEffect(() => {
    if (!isSeen) return
    const timer = setTimeout(ask, 100)
    return () => clearTimeout(timer)
  }, [isSeen])
  // A starved phone may report what is seen only once it draws again: the list must not wait for that.
  useEffect(() => {
    const timer = setInterval(() => {
      if (!element.current) return
      const box = element.current.getBoundingClientRect()
      const isInSight = box.top < innerHeight && box.bottom > 0 && box.left < innerWidth && box.right > 0
      if (isInSight && getComputedStyle(element.current).visibility === 'visible') ask()
    }, 1000)
    return () => clearInterval(timer)
  }, [])
  return <div ref={element} className="h-16" />
}
