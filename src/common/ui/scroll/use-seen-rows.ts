import { type RefObject, useEffect, useLayoutEffect, useState } from 'react'
import { useVisibleShare } from './use-visible-share'

interface SeenRowsOptions {
  /** Told again and again of the rows that can be seen, in their order. */
  onSeen: (position: number) => void
  /** The first row has been scrolled away upwards, or is back. */
  onFirstRowGone?: ((isGone: boolean) => void) | undefined
}

/**
 * Tells which rows of a list the buyer sees, with one observer for all of them; none while another page covers the list.
 * Each row's element has a `data-position` and gets the answer as its `ref`.
 */
export function useSeenRows(list: RefObject<HTMLElement | null>, rows: unknown, options: SeenRowsOptions) {
  const [seen] = useState(() => new SeenRows(options))
  useLayoutEffect(() => {
    seen.options = options
  })
  useVisibleShare(list, (share) => {
    seen.showList(share > 0)
    // A quick way up passes the first row unseen.
    const isBelow = share === 0 && (list.current?.getBoundingClientRect().top ?? 0) > innerHeight / 2
    if (isBelow) options.onFirstRowGone?.(false)
  })
  // Other rows may have come into the places of those that are seen.
  // biome-ignore lint/correctness/useExhaustiveDependencies: as above
  useEffect(() => seen.report(), [seen, rows])
  return seen.watch
}

class SeenRows {
  options: SeenRowsOptions
  readonly #inView = new Set<HTMLElement>()
  #isListShown = false
  readonly #observer = new IntersectionObserver((entries) => this.#look(entries), {
    threshold: [0, leastSeen],
  })

  constructor(options: SeenRowsOptions) {
    this.options = options
  }

  readonly watch = (row: HTMLDivElement) => {
    this.#observer.observe(row)
    return () => {
      this.#observer.unobserve(row)
      this.#inView.delete(row)
    }
  }

  showList(isShown: boolean): void {
    this.#isListShown = isShown
    this.report()
  }

  report(): void {
    if (!this.#isListShown) return
    const positions = [...this.#inView].map(positionOf).sort((one, other) => one - other)
    for (const position of positions) this.options.onSeen(position)
  }

  #look(entries: readonly IntersectionObserverEntry[]): void {
    for (const { target, intersectionRatio, boundingClientRect: place } of entries) {
      if (!(target instanceof HTMLElement)) continue
      const isInView = intersectionRatio >= leastSeen
      if (isInView) this.#inView.add(target)
      else this.#inView.delete(target)

      // A list on a tab that was left stands beside the screen.
      const isBeside = place.right <= 0 || place.left >= innerWidth || place.height === 0
      if (positionOf(target) === 0 && !isBeside)
        this.options.onFirstRowGone?.(!isInView && place.top < innerHeight / 2)
    }
    this.report()
  }
}

/** A row that only touches the edge isn't seen yet; older engines round in its favour. */
const leastSeen = 0.001

const positionOf = (row: HTMLElement) => Number(row.dataset.position)
