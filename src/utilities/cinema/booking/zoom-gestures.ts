import { tween } from '@/common/ui/scroll/tween'

interface Point {
  x: number
  y: number
}

interface Actions {
  /** Before the content gets it. */
  onTap: () => void
  /** The content has got the first of the two taps. */
  onDoubleTap: () => void
}

interface Pinch {
  scale: number
  spread: number
  /** What lies between the fingers, in the content's own size. */
  held: Point
}

/**
 * Lets two fingers or a double tap enlarge the content of a scroller; one finger moves it, as the browser does by
 * itself. Only single taps reach the content: neither the end of a drag nor the second tap of two.
 */
export class ZoomGestures {
  readonly #area: HTMLElement
  readonly #content: HTMLElement
  readonly #actions: Actions
  readonly #listening = new AbortController()
  #scale = 1
  #pinch: Pinch | undefined
  #pressed: Point = { x: 0, y: 0 }
  #isTap = true
  #lastTap: (Point & { at: number }) | undefined
  #stopZooming = () => {}

  constructor(area: HTMLElement, content: HTMLElement, actions: Actions) {
    this.#area = area
    this.#content = content
    this.#actions = actions
    const { signal } = this.#listening
    area.addEventListener('pointerdown', (event) => this.#press(event), { signal })
    area.addEventListener('pointermove', (event) => this.#follow(event), { signal })
    area.addEventListener('click', (event) => this.#tap(event), { signal, capture: true })
    area.addEventListener('touchstart', ({ touches }) => this.#begin(touches), { signal, passive: true })
    area.addEventListener('touchmove', (event) => this.#move(event), { signal, passive: false })
    area.addEventListener('touchend', ({ touches }) => this.#begin(touches), { signal })
    area.addEventListener('touchcancel', ({ touches }) => this.#begin(touches), { signal })
  }

  stop(): void {
    this.#listening.abort()
    this.#stopZooming()
  }

  #press({ isPrimary, clientX, clientY }: PointerEvent): void {
    this.#isTap = isPrimary
    if (isPrimary) this.#pressed = { x: clientX, y: clientY }
  }

  #follow({ buttons, clientX, clientY }: PointerEvent): void {
    if (buttons > 0 && distance(this.#pressed, { x: clientX, y: clientY }) > slack) this.#isTap = false
  }

  #tap(event: MouseEvent): void {
    // A keyboard's click has no place.
    if (event.detail === 0) return
    const last = this.#lastTap
    const tap = { x: event.clientX, y: event.clientY, at: event.timeStamp }
    this.#lastTap = undefined
    if (!this.#isTap) {
      event.stopPropagation()
      return
    }
    if (!last || tap.at - last.at > doubleTapTime || distance(tap, last) > 2 * slack) {
      this.#lastTap = tap
      this.#actions.onTap()
      return
    }
    event.stopPropagation()
    this.#actions.onDoubleTap()
    this.#toggle(this.#inArea(tap))
  }

  #begin(touches: TouchList): void {
    if (touches.length > 0) this.#stopZooming()
    const [first, second] = pointsOf(touches)
    this.#pinch =
      first && second
        ? {
            scale: this.#scale,
            spread: distance(first, second),
            held: this.#inContent(this.#inArea(between(first, second))),
          }
        : undefined
  }

  #move(event: TouchEvent): void {
    const [first, second] = pointsOf(event.touches)
    if (!this.#pinch || !first || !second) return
    if (event.cancelable) event.preventDefault()
    const { scale, spread, held } = this.#pinch
    this.#zoom((scale * distance(first, second)) / spread, held, this.#inArea(between(first, second)))
  }

  /** To its largest around a point, or back to its own size. */
  #toggle(point: Point): void {
    const held = this.#inContent(point)
    const before = this.#scale
    const after = before > 1 ? 1 : most
    this.#stopZooming = tween({ duration: 250, easing: 'ease-in-out' }, (progress) =>
      this.#zoom(before + (after - before) * progress, held, point),
    )
  }

  /** Enlarges the content so that a point of it lies at a point of the area. */
  #zoom(scale: number, held: Point, at: Point): void {
    this.#scale = Math.min(Math.max(scale, 1), most)
    this.#content.style.transform = this.#scale === 1 ? '' : `scale(${this.#scale})`
    this.#area.scrollTo(held.x * this.#scale - at.x, held.y * this.#scale - at.y)
  }

  #inArea({ x, y }: Point): Point {
    const { left, top } = this.#area.getBoundingClientRect()
    return { x: x - left, y: y - top }
  }

  #inContent({ x, y }: Point): Point {
    const { scrollLeft, scrollTop } = this.#area
    return { x: (x + scrollLeft) / this.#scale, y: (y + scrollTop) / this.#scale }
  }
}

/** How large the content becomes. */
const most = 5

/** In milliseconds, from one tap to the other. */
export const doubleTapTime = 300

/** How far a finger moves while it taps, in pixels. */
const slack = 10

const pointsOf = (touches: TouchList): readonly Point[] =>
  [...touches].map(({ clientX: x, clientY: y }) => ({ x, y }))
const distance = (one: Point, other: Point) => Math.max(Math.hypot(one.x - other.x, one.y - other.y), 1)
const between = (one: Point, other: Point): Point => ({ x: (one.x + other.x) / 2, y: (one.y + other.y) / 2 })
