import { useRef } from 'react'
import { useScroller } from '@/common/ui/scroll/scroller'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { useSignal } from '@/platform/state/use-bloc'
import { PagedGrid, type PagedGridProps } from '../../../base/ui/paged-grid'

/**
 * A list that comes page by page. As the buyer scrolls on near its end, a page that has failed is asked for again, once
 * in each drag, and so is one whose answer was overtaken by a refresh.
 */
export function TabList<T, Answer, Filter>({ list, ...look }: PagedGridProps<T, Answer, Filter>) {
  const view = useRef<HTMLDivElement>(null)
  const hasTried = useRef(false)
  const scroller = useScroller()
  useSignal(scroller.dragged, (direction) => {
    const { nextPage } = list.state
    const isWanted = nextPage === 'waiting' || (nextPage === 'failed' && !hasTried.current)
    // All tabs share the scroller; those that aren't shown are inert.
    if (!isWanted || direction === 'toStart' || !view.current || view.current.closest('[inert]')) return
    if (view.current.getBoundingClientRect().bottom - innerHeight > fiveRows) return
    hasTried.current = nextPage === 'failed'
    void list.loadMore()
  })
  useSignal(scroller.ended, () => {
    hasTried.current = false
  })
  return (
    <div ref={view}>
      <PagedGrid list={list} failed={failed} {...look} />
    </div>
  )
}

const failed = (retry: () => void) => (
  <div className="py-40">
    <ErrorLoadingPage onRetry={retry} />
  </div>
)

/** So near to the end, in pixels, the next page is wanted. */
const fiveRows = 2000
