import { ScrollController, type ScrollDirection } from '@/common/ui/scroll/scroll-controller'
import { Cubit } from '@/platform/state/cubit'
import { Signal } from '@/platform/state/signal'
import { homeMoments } from '../assistant/home-moments'
import type { HomeBloc } from '../home-bloc'

/** How the home's bars follow the buyer, and where the home takes the buyer by itself. */
export class HomeScroll {
  readonly controller = new ScrollController()
  /** The way back to the top is offered once the feed's beginning has been left. */
  readonly isScrollToTopShown = new Cubit(false)
  /** The feed's first product has come up to the bars, or has been there. */
  readonly hasReachedFeed = new Cubit(false)
  /** The app bar has another size, or the blocks another place below it. */
  readonly appBarChanged = new Signal()
  /** All that lies below the search bar. */
  readonly blocks: { current: HTMLDivElement | null } = { current: null }
  /** The feed's place below the other blocks, while there is one. */
  readonly feed: { current: HTMLDivElement | null } = { current: null }
  /** The app bar's height at the top, and below that. */
  #expanded = 0
  #collapsed = 0
  /** Where the buyer's present drag began or turned, and where it leads. */
  #start = 0
  #direction: ScrollDirection | undefined
  #isNewDrag = true
  #isMoving = false
  #offset = 0
  #leaveFeed = () => {}
  readonly #home: HomeBloc

  constructor(home: HomeBloc) {
    this.#home = home
    const { dragged, lifted, scrolled, ended } = this.controller
    dragged.listen((direction) => this.#drag(direction))
    lifted.listen(() => {
      this.#isNewDrag = true
    })
    scrolled.listen(() => this.#follow())
    ended.listen(() => this.#rest())
  }

  /** How far the blocks move until the app bar has collapsed; 0 for one that never grows. */
  get appBarDistance(): number {
    return Math.floor(this.#expanded - this.#collapsed)
  }

  /** How much of the grown app bar is left, from 1 to 0. */
  get expandedOpacity(): number {
    const distance = this.appBarDistance
    const left = Math.min(distance - this.#offset, distance)
    // Offsets are those of the screen's own pixels: the last one may never be reached.
    return left < 1 ? 0 : left / distance
  }

  /** How far the search bar has gone under the app bar, if it isn't held. */
  get searchBarOffset(): number {
    return Math.min(Math.max(this.#offset - this.appBarDistance, 0), searchBarHeight)
  }

  /** Follows the app bar's size, which its theme and the screen decide. */
  readonly attachAppBar = (appBar: HTMLElement): (() => void) => {
    const measure = () => {
      this.#expanded = appBar.getBoundingClientRect().height
      this.#collapsed = this.#expanded + Number.parseFloat(getComputedStyle(appBar).top)
      this.appBarChanged.send()
    }
    // Comes at once, when the browser has laid out the page anyway.
    const observer = new ResizeObserver(measure)
    observer.observe(appBar)
    return () => observer.disconnect()
  }

  toTop(): void {
    this.#leaveFeed()
    void this.controller.animateTo(this.appBarDistance, { duration: 300, easing: 'ease-in' })
  }

  collapseAppBar(): void {
    void this.controller.animateTo(this.appBarDistance, { duration: 400, easing: 'ease-out' })
  }

  /** Goes to the feed as soon as it is there, and again while the blocks above it are growing, until the buyer moves on. */
  toFeed(): void {
    const { current: blocks } = this.blocks
    if (!blocks) return
    const go = () => {
      const { current: feed } = this.feed
      if (!feed) return
      const top = this.controller.offset + feed.getBoundingClientRect().top - this.#collapsed
      void this.controller.animateTo(top, { duration: 300, easing: 'ease-out' })
    }
    this.#leaveFeed()
    const observer = new ResizeObserver(go)
    observer.observe(blocks)
    this.#leaveFeed = () => observer.disconnect()
  }

  dispose(): void {
    this.#leaveFeed()
  }

  #drag(direction: ScrollDirection): void {
    this.#leaveFeed()
    if (this.#isNewDrag) this.#turn(direction, this.controller.offset)
    this.#isNewDrag = false
    this.#begin()
  }

  #follow(): void {
    const { offset, direction } = this.controller
    if (direction && direction !== this.#direction) this.#turn(direction, this.#offset)
    this.#offset = offset
    this.appBarChanged.send()
    this.#begin()
    // First what only looks at the page: the rest changes it.
    this.#followFeed(offset)
    this.#holdCollapsedAppBar(offset)
    this.#pinSearchBar(offset)
    this.#showSearchBar(offset)
  }

  #rest(): void {
    // A tap comes to rest, too.
    if (!this.#isMoving) return
    this.#isMoving = false
    this.#isNewDrag = true
    homeMoments.send('scrollEnded')
    this.#snapAppBar(this.controller.offset)
    this.#direction = undefined
  }

  #begin(): void {
    this.#home.isAutoCollapsePending = false
    if (!this.#isMoving) homeMoments.send('scrollStarted')
    this.#isMoving = true
  }

  #turn(direction: ScrollDirection, offset: number): void {
    this.#direction = direction
    this.#start = offset
  }

  /** A fling towards the top doesn't open the app bar. */
  #holdCollapsedAppBar(offset: number): void {
    const distance = this.appBarDistance
    if (this.#direction !== 'toStart' || this.controller.isTouched) return
    if (offset <= distance && distance < this.#start) this.#move(distance, 0)
  }

  /** The app bar never rests half open. */
  #snapAppBar(offset: number): void {
    const distance = this.appBarDistance
    if (offset <= 0 || offset > distance - 1) return
    this.#move(this.#direction === 'toStart' && offset < searchBarHeight ? 0 : distance, 200)
  }

  /** Waits until the browser has told everyone of the scrolling: it would go on against the new offset. */
  #move(offset: number, duration: number): void {
    queueMicrotask(() => void this.controller.animateTo(offset, { duration, easing: 'ease-out' }))
  }

  #pinSearchBar(offset: number): void {
    const { isSearchBarPinned } = this.#home.state
    if (!isSearchBarPinned && offset - this.#expanded >= 96) this.#home.pinSearchBar()
    else if (isSearchBarPinned && offset < this.appBarDistance + 1) this.#home.unpinSearchBar()
  }

  #showSearchBar(offset: number): void {
    const { isSearchBarShown } = this.#home.state
    if (Math.abs(offset - this.#start) <= 20) return
    if (this.#direction === 'toStart' && !isSearchBarShown && this.#start > 96) this.#home.showSearchBar()
    const canHide = this.#start > searchBarHeight + this.appBarDistance
    if (this.#direction === 'toEnd' && isSearchBarShown && canHide) this.#home.hideSearchBar()
  }

  #followFeed(offset: number): void {
    const { current: feed } = this.feed
    const first = feed?.querySelector('[role="listitem"]')?.getBoundingClientRect()
    this.isScrollToTopShown.update(first ? first.bottom <= 0 : !feed && offset > 0)
    if (first && first.top < searchBarHeight + this.#collapsed) this.hasReachedFeed.update(true)
  }
}

/** Of the search bar, its air below included. */
const searchBarHeight = 48
