import type { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { decelerate } from '@/common/ui/scroll/tween'
import { Signal } from '@/platform/state/signal'

/** Knows how far a page has been scrolled over its banner, and never leaves it half covered for long. */
export class BannerFold {
  readonly changed = new Signal()
  readonly #scroll: ScrollController
  #banner: HTMLElement | undefined

  constructor(scroll: ScrollController) {
    this.#scroll = scroll
  }

  /** How much of the app bar's ground is to be seen, from 0 to 1. */
  get opacity(): number {
    const { height } = this
    if (height === 0) return 1
    const opacity = Math.min(this.#scroll.offset / ((height * 7) / 8), 1)
    return opacity < 0.1 ? 0 : opacity
  }

  /** The height of the banner, which may come late. */
  get height(): number {
    return this.#banner?.offsetHeight ?? 0
  }

  /** Follows a drawn banner and its page. */
  attach = (banner: HTMLDivElement): (() => void) => {
    this.#banner = banner
    const observer = new ResizeObserver(() => this.changed.send())
    observer.observe(banner)
    const stops = [
      this.#scroll.scrolled.listen(() => this.changed.send()),
      this.#scroll.lifted.listen(() => this.#snap()),
    ]
    return () => {
      observer.disconnect()
      for (const stop of stops) stop()
      this.#banner = undefined
    }
  }

  /** Covers the banner. */
  scrollToBanner(): Promise<void> {
    return this.#scroll.animateTo(this.height, timing)
  }

  scrollToTop(): Promise<void> {
    return this.#scroll.animateTo(0, timing)
  }

  #snap(): void {
    const { offset, direction } = this.#scroll
    const { height, opacity } = this
    if (offset <= 0 || offset >= height) return
    if (direction === 'toEnd' && opacity < 1) void this.scrollToBanner()
    else if (direction === 'toStart' || offset <= height / 4) void this.scrollToTop()
  }
}

const timing = { duration: 420, easing: decelerate }
