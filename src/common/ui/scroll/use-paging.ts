import { type RefObject, useRef, useState } from 'react'
import { reportError } from '@/platform/report/report-error'
import { useSignal } from '@/platform/state/use-bloc'
import { Throttling } from '@/platform/time/throttling'
import { useScroller } from './scroller'

/** Loads one more page. It has failed when it throws or answers a failed `Result`. */
export type LoadMore = () => Promise<unknown>

/** How the next page stands. */
export type Paging = 'resting' | 'loading' | 'failed'

/**
 * Asks for the next page when the buyer drags towards the end of the list and is near it, also when the list is
 * shorter than the screen. After a failure it waits for another drag, or for `loadMore`.
 */
export function usePaging(end: RefObject<HTMLElement | null>, onLoadMore: LoadMore | undefined) {
  const scroller = useScroller()
  const [paging, setPaging] = useState<Paging>('resting')
  const isLoading = useRef(false)
  /** The drag under way has seen a failure. */
  const isVain = useRef(false)
  const [throttling] = useState(() => new Throttling(500))

  const loadMore = async () => {
    if (!onLoadMore || isLoading.current) return
    isLoading.current = true
    setPaging('loading')
    const isLoaded = await onLoadMore().then(
      (answer) => !isFailure(answer),
      (error) => {
        reportError(error)
        return false
      },
    )
    isLoading.current = false
    isVain.current = !isLoaded && scroller.direction !== undefined
    setPaging(isLoaded ? 'resting' : 'failed')
  }

  const loadWhenNear = () => {
    if (scroller.direction !== 'toEnd' || isVain.current || isLoading.current) return
    // The pages of other tabs share the scroller.
    if (!end.current || end.current.closest('[inert]')) return
    const bottom = scroller.current?.getBoundingClientRect().bottom ?? 0
    if (end.current.getBoundingClientRect().top - bottom < near) throttling.throttle(loadMore)
  }
  useSignal(scroller.scrolled, loadWhenNear)
  useSignal(scroller.dragged, loadWhenNear)
  useSignal(scroller.ended, () => {
    isVain.current = false
  })

  return { paging, loadMore }
}

const isFailure = (answer: unknown) =>
  typeof answer === 'object' && answer !== null && 'ok' in answer && answer.ok === false

const near = 100
