import { useRef } from 'react'
import { useScroller } from '@/common/ui/scroll/scroller'
import { useSignal } from '@/platform/state/use-bloc'
import { PagedGrid, type PagedGridProps } from '../../../base/ui/paged-grid'

/** A list that comes page by page. A page that failed is asked for again as the buyer scrolls on, once in each drag. */
export function TabList<T, Answer, Filter>({ list, ...look }: PagedGridProps<T, Answer, Filter>) {
  const view = useRef<HTMLDivElement>(null)
  const hasTried = useRef(false)
  const scroller = useScroller()
  useSignal(scroller.dragged, (direction) => {
    // All tabs share the scroller; those that aren't shown are inert.
    if (direction === 'toStart' || hasTried.current || !view.current || view.current.closest('[inert]'))
      return
    const remaining = view.current.getBoundingClientRect().bottom - innerHeight
    if (list.state.nextPage !== 'failed' || remaining > fiveRows) return
    hasTried.current = true
    void list.loadMore()
  })
  useSignal(scroller.ended, () => {
    hasTried.current = false
  })
  return (
    <div ref={view}>
      <PagedGrid list={list} {...look} />
    </div>
  )
}

/** So near to the end, in pixels, the next page is wanted. */
const fiveRows = 2000
