import { Signal } from '@/platform/state/signal'
import { after } from '@/platform/time/timer'

/**
 * A place on one axis, in pixels, that moves by the clock. Who draws it gets the whole way in advance, so that the
 * browser can move things by itself, however busy the page is.
 */
export class Motion {
  /** It stands elsewhere, or has set out for elsewhere. */
  readonly changed = new Signal()
  /** It has come where it was going; untold when something else stopped it. */
  readonly arrived = new Signal()
  #placeAt: (passed: number) => number = () => 0
  #start = 0
  #duration = 0
  #stop = () => {}

  get place(): number {
    return this.#placeAt(this.#passed)
  }

  /** Where it stands in the end. */
  get target(): number {
    return this.#placeAt(this.#duration)
  }

  /** The places of the frames to come, the present one first, and how long they take. */
  get way(): { places: readonly number[]; duration: number } {
    const duration = this.#duration - this.#passed
    const steps = Math.ceil(duration / frame)
    const timeOf = (step: number) => this.#duration - duration * (1 - step / steps)
    const places = Array.from({ length: steps }, (_, step) => this.#placeAt(timeOf(step)))
    return { places: [...places, this.target], duration }
  }

  jumpTo(place: number): void {
    this.#follow(() => place, 0)
  }

  moveTo(target: number, { duration = 250, easing = linear } = {}): void {
    const start = this.place
    this.#follow((passed) => start + (target - start) * easing(passed / duration), duration)
    this.#stop = after(duration, () => this.arrived.send())
  }

  /**
   * Runs on by itself at so many pixels a second, of which each second leaves the part `kept`, until it rests or comes
   * to an end of its room.
   */
  glide(speed: number, kept: number, [first, last]: readonly [number, number]): void {
    const start = this.place
    const slowing = Math.log(kept)
    const end = speed > 0 ? last : first
    const speedLeftAtEnd = 1 + ((end - start) * slowing) / speed
    const untilEnd = speedLeftAtEnd > 0 ? Math.log(speedLeftAtEnd) / slowing : Number.POSITIVE_INFINITY
    const untilRest = Math.log(1 / Math.abs(speed)) / slowing
    const duration = Math.max(0, Math.min(untilEnd, untilRest) * 1000) || 0
    const placeAt = (passed: number) => start + (speed * (kept ** (passed / 1000) - 1)) / slowing
    this.#follow((passed) => Math.min(Math.max(placeAt(passed), first), last), duration)
    this.#stop = after(duration, () => this.arrived.send())
  }

  dispose(): void {
    this.#stop()
  }

  get #passed(): number {
    return Math.min(performance.now() - this.#start, this.#duration)
  }

  #follow(placeAt: (passed: number) => number, duration: number): void {
    this.#stop()
    this.#placeAt = placeAt
    this.#start = performance.now()
    this.#duration = duration
    this.changed.send()
  }
}

const frame = 1000 / 60

const linear = (part: number) => part

/** Slow, fast, slow. */
export const easeInOut = (part: number): number => (1 - Math.cos(part * Math.PI)) / 2
