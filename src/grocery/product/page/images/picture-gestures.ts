/**
 * Follows touches on the picture's frame and writes the result as a CSS transform on the picture.
 * A touchstart records the fingers with the scale and offset of that moment, the first move
 * decides the kind of gesture, and later moves are measured against that record, not against the
 * move before. Pinch, pan, zoom and reset go through `#place`, which keeps the offset within
 * bounds; a slide writes its own transform. The listeners stay until `stop` is called.
 */
interface Actions {
  /** How far the picture has been slid away, from 0 to 1. */
  onSlide: (share: number) => void
  onClose: () => void
}

/** What the fingers are doing; "other" is the row's business. */
type Kind = 'pinch' | 'pan' | 'slide' | 'other'

/**
 * Serves for places in the window, for offsets from the frame's middle and for distances moved, so
 * mind which one a method takes.
 */
interface Point {
  x: number
  y: number
}

/**
 * Moves a picture with the fingers on it: two make it larger, one moves the large one about, and one slides the small
 * one up or down and away. Moves to the side belong to the row of pictures as long as there is nothing more to see.
 */
export class PictureGestures {
  readonly #element: HTMLElement
  readonly #actions: Actions
  readonly #listening = new AbortController()
  #scale = 1
  #offset: Point = { x: 0, y: 0 }
  #start: { fingers: readonly Point[]; scale: number; offset: Point } | undefined
  #kind: Kind | undefined

  constructor(element: HTMLElement, actions: Actions) {
    this.#element = element
    this.#actions = actions
    const { signal } = this.#listening
    // The frame can be higher than the picture, and fingers beside the picture count as well.
    const frame = element.parentElement ?? element
    frame.addEventListener('touchstart', ({ touches }) => this.#begin(touches), { passive: true, signal })
    // `#move` calls `preventDefault`, which has no effect in a passive listener: the browser would
    // scroll along.
    frame.addEventListener('touchmove', (event) => this.#move(event), { passive: false, signal })
    frame.addEventListener('touchend', ({ touches }) => this.#lift(touches), { signal })
    frame.addEventListener('touchcancel', ({ touches }) => this.#lift(touches), { signal })
  }

  stop(): void {
    this.#listening.abort()
  }

  reset(): void {
    this.#place(1, { x: 0, y: 0 })
  }

  /** Twice as large around a point of the screen; back to its size when it is larger already. */
  toggleZoom(x: number, y: number): void {
    // Read before the change, since the new transform is set at once and the animation merely
    // plays from the old one to it.
    const before = this.#element.style.transform
    if (this.#scale > 1) this.reset()
    else this.#zoomAt(this.#fromMiddle({ x, y }), 2, { scale: 1, offset: { x: 0, y: 0 } })
    this.#animateFrom(before, 150)
  }

  #begin(touches: TouchList): void {
    this.#start = { fingers: pointsOf(touches), scale: this.#scale, offset: this.#offset }
    this.#kind = touches.length > 1 ? 'pinch' : undefined
  }

  #move(event: TouchEvent): void {
    const [finger, second] = pointsOf(event.touches)
    const [first, firstSecond] = this.#start?.fingers ?? []
    if (!this.#start || !finger || !first) return
    const moved = { x: finger.x - first.x, y: finger.y - first.y }
    // Decided once per gesture: a pan that reaches the edge stays a pan until a finger is lifted
    // or added.
    this.#kind ??= this.#kindOf(moved)
    if (this.#kind === 'other') return
    if (event.cancelable) event.preventDefault()

    if (this.#kind === 'pinch' && second && firstSecond) {
      // Fingers that were 75 pixels apart and are now 375 give five times the starting scale,
      // which the next line limits to 3.
      const scale = this.#start.scale * (distance(finger, second) / distance(first, firstSecond))
      this.#zoomAt(this.#fromMiddle(between(first, firstSecond)), clamp(scale, 1, MOST), this.#start)
    } else if (this.#kind === 'pan') {
      const { x, y } = this.#start.offset
      this.#place(this.#scale, { x: x + moved.x, y: y + moved.y })
    } else if (this.#kind === 'slide') this.#slide(moved.y)
  }

  /**
   * After a pinch, the finger that remains gets a fresh record; measured against the old one, the
   * picture would jump.
   */
  #lift(touches: TouchList): void {
    if (this.#kind === 'slide') {
      const { y } = this.#offset
      if (Math.abs(y) > CLOSING_DISTANCE) this.#actions.onClose()
      else {
        const before = this.#element.style.transform
        this.reset()
        this.#animateFrom(before, 250)
        this.#actions.onSlide(0)
      }
      this.#start = undefined
      // Fingers still down after a slide are ignored until the next touchstart.
      this.#kind = 'other'
    } else if (touches.length > 0) this.#begin(touches)
  }

  #kindOf({ x, y }: Point): Kind {
    const isSideways = Math.abs(x) > Math.abs(y)
    if (this.#scale === 1) return isSideways ? 'other' : 'slide'
    const most = this.#mostOffset(this.#scale).x
    const isAtEdge = x > 0 ? this.#offset.x >= most : this.#offset.x <= -most
    return isSideways && isAtEdge ? 'other' : 'pan'
  }

  #slide(y: number): void {
    // In a frame 600 pixels high, a slide of 150 gives 150 / 300 = 0.5. From 300 on the share
    // stays 1, while the picture never shrinks below half its size.
    const share = Math.min(Math.abs(y) / ((this.#element.parentElement?.clientHeight ?? 1) / 2), 1)
    this.#offset = { x: 0, y }
    this.#element.style.transform = `translateY(${y}px) scale(${Math.max(1 - share, 0.5)})`
    this.#actions.onSlide(share)
  }

  /** Lets the point under the fingers stay where it is. */
  #zoomAt(point: Point, scale: number, from: { scale: number; offset: Point }): void {
    // A point 100 right of the middle, zoomed from 1 to 2 without an offset, gives 100 - 100 * 2 =
    // -100: drawn at 200 and moved back to 100.
    const grown = scale / from.scale
    this.#place(scale, {
      x: point.x - (point.x - from.offset.x) * grown,
      y: point.y - (point.y - from.offset.y) * grown,
    })
  }

  #place(scale: number, { x, y }: Point): void {
    const most = this.#mostOffset(scale)
    this.#scale = scale
    this.#offset = { x: clamp(x, -most.x, most.x), y: clamp(y, -most.y, most.y) }
    this.#element.style.transform =
      scale === 1 ? '' : `translate(${this.#offset.x}px, ${this.#offset.y}px) scale(${scale})`
  }

  /** Up to where nothing but the picture can be seen. */
  #mostOffset(scale: number): Point {
    const { offsetWidth, offsetHeight, parentElement } = this.#element
    // Half of what sticks out of the frame: 375 wide at scale 3 in a frame of 375 gives (1125 -
    // 375) / 2 = 375. A picture smaller than the frame gives 0 and stays centred.
    const spare = (size: number, frame = size) => Math.max((size * scale - frame) / 2, 0)
    return {
      x: spare(offsetWidth, parentElement?.clientWidth),
      y: spare(offsetHeight, parentElement?.clientHeight),
    }
  }

  #fromMiddle({ x, y }: Point): Point {
    const frame = (this.#element.parentElement ?? this.#element).getBoundingClientRect()
    return { x: x - frame.left - frame.width / 2, y: y - frame.top - frame.height / 2 }
  }

  #animateFrom(transform: string, duration: number): void {
    const to = this.#element.style.transform || 'none'
    this.#element.animate([{ transform: transform || 'none' }, { transform: to }], {
      duration,
      easing: 'ease-out',
    })
  }
}

const MOST = 3
const CLOSING_DISTANCE = 40

const pointsOf = (touches: TouchList): readonly Point[] =>
  [...touches].map(({ clientX: x, clientY: y }) => ({ x, y }))
/**
 * At least 1, so that two fingers on one spot don't cause a division by zero.
 */
const distance = (one: Point, other: Point) => Math.max(Math.hypot(one.x - other.x, one.y - other.y), 1)
const between = (one: Point, other: Point): Point => ({ x: (one.x + other.x) / 2, y: (one.y + other.y) / 2 })
const clamp = (value: number, least: number, most: number) => Math.min(Math.max(value, least), most)
