import { Signal } from '@/platform/state/signal'
import { after } from '@/platform/time/timer'
import { type TweenTiming, tween } from './tween'

/** Where the buyer is scrolling to. */
export type ScrollDirection = 'toEnd' | 'toStart'

/**
 * What views know of a scroller and do to it. The scrolling itself is the browser's. A view may own one and give it
 * to its `Scroller`; those inside find it with `useScroller`.
 */
export class ScrollController {
  /** The scroller, while it is drawn. */
  current: HTMLElement | null = null
  /** The offset has changed, whoever did it. */
  readonly scrolled = new Signal()
  /** The buyer drags, also where there is nothing to scroll. */
  readonly dragged = new Signal<ScrollDirection>()
  /** The finger is lifted; the content may run on. */
  readonly lifted = new Signal()
  /** Nothing moves any more, and no finger rests on the scroller. */
  readonly ended = new Signal()

  #direction: ScrollDirection | undefined
  #isTouched = false
  #isMoving = false
  #offset = 0
  #stopTween = () => {}
  #stopWaiting = () => {}

  get offset(): number {
    return this.current?.scrollTop ?? 0
  }

  get maxOffset(): number {
    return this.current ? this.current.scrollHeight - this.current.clientHeight : 0
  }

  /** Of the drag or wheel under way, until everything rests. */
  get direction(): ScrollDirection | undefined {
    return this.#direction
  }

  get isTouched(): boolean {
    return this.#isTouched
  }

  jumpTo(offset: number): void {
    this.#stopTween()
    this.#set(offset)
  }

  /** Completes when it has arrived, or has been stopped by a finger or another movement. */
  animateTo(offset: number, timing: TweenTiming): Promise<void> {
    this.#stopTween()
    this.#endRun()
    const from = this.offset
    const to = Math.min(Math.max(offset, 0), this.maxOffset)
    return new Promise((resolve) => {
      const stop = tween(timing, (progress) => {
        this.#set(from + (to - from) * progress)
        if (progress === 1) resolve()
      })
      this.#stopTween = () => {
        stop()
        resolve()
      }
    })
  }

  /** Follows a scroller; the answer lets go of it. */
  attach(scroller: HTMLElement): () => void {
    this.current = scroller
    // Asking a new scroller would have the whole page laid out at once.
    this.#offset = 0
    const listening = new AbortController()
    // Passive: the browser needn't ask us before it scrolls.
    const options = { passive: true, signal: listening.signal }
    let last = { x: 0, y: 0 }
    const placeOf = ({ touches: [touch] }: TouchEvent) => ({ x: touch?.clientX ?? 0, y: touch?.clientY ?? 0 })

    scroller.addEventListener(
      'touchstart',
      (event) => {
        last = placeOf(event)
        this.#isTouched = true
        this.#stopTween()
      },
      options,
    )
    scroller.addEventListener(
      'touchmove',
      (event) => {
        const place = placeOf(event)
        const [across, along] = [place.x - last.x, place.y - last.y]
        last = place
        if (Math.abs(along) > Math.abs(across)) this.#drag(along < 0 ? 'toEnd' : 'toStart')
      },
      options,
    )
    const lift = ({ touches }: TouchEvent) => {
      if (touches.length > 0 || !this.#isTouched) return
      this.#isTouched = false
      this.lifted.send()
      this.#awaitEnd()
    }
    scroller.addEventListener('touchend', lift, options)
    scroller.addEventListener('touchcancel', lift, options)
    scroller.addEventListener(
      'wheel',
      ({ deltaY }) => {
        this.#stopTween()
        if (deltaY !== 0) this.#drag(deltaY > 0 ? 'toEnd' : 'toStart')
        this.#awaitEnd()
      },
      options,
    )
    scroller.addEventListener('scroll', () => this.#follow(), options)

    return () => {
      listening.abort()
      this.#stopTween()
      this.#stopWaiting()
      if (this.current === scroller) this.current = null
    }
  }

  #drag(direction: ScrollDirection): void {
    this.#direction = direction
    this.dragged.send(direction)
  }

  #follow(): void {
    const offset = this.offset
    const moved = offset - this.#offset
    this.#offset = offset
    this.#isMoving = true
    // The browser tells little of a finger once it scrolls by itself.
    if (this.#direction && moved !== 0) this.#direction = moved > 0 ? 'toEnd' : 'toStart'
    this.scrolled.send()
    this.#awaitEnd()
  }

  /** Web views of iOS and older ones of Android don't tell when scrolling has ended. */
  #awaitEnd(): void {
    this.#stopWaiting()
    this.#stopWaiting = after(restingTime, () => {
      if (this.#isTouched) return
      this.#isMoving = false
      this.#direction = undefined
      this.ended.send()
    })
  }

  #set(offset: number): void {
    if (!this.current) return
    this.current.scrollTop = offset
    // What we did ourselves is no drag.
    this.#offset = this.offset
  }

  /** Ends the run after a fling: it would go on against the offsets that we set. */
  #endRun(): void {
    const scroller = this.current
    if (!scroller || !this.#isMoving) return
    scroller.style.overflowY = 'hidden'
    requestAnimationFrame(() => {
      scroller.style.overflowY = ''
    })
  }
}

const restingTime = 120
