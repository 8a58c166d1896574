import { after } from './timer'

const SECOND = 1000

/**
 * Counts the seconds down to a moment. `onTick` hears the milliseconds left at every whole second, and 0 exactly
 * once, at the end.
 *
 * Every tick reads the clock, so that the count is right again as soon as a sleeping phone wakes.
 */
export class Countdown {
  readonly #deadline: number
  readonly #onTick: (remaining: number) => void
  #last: number
  #cancel = () => {}

  /** `deadline` in milliseconds since 1970. One that has passed ends the count at once, after this call. */
  constructor(deadline: number, onTick: (remaining: number) => void) {
    this.#deadline = deadline
    this.#onTick = onTick
    this.#last = this.remaining
    this.#wait()
  }

  /** Milliseconds left in whole seconds, a begun one included, as a clock shows them. */
  get remaining(): number {
    return Math.max(0, Math.ceil((this.#deadline - Date.now()) / SECOND) * SECOND)
  }

  stop(): void {
    this.#cancel()
  }

  #wait(): void {
    const left = this.#deadline - Date.now()
    this.#cancel = after(left > 0 ? left % SECOND || SECOND : 0, () => this.#tick())
  }

  #tick(): void {
    const remaining = this.remaining
    // Timers may come a moment too early, in the second already told.
    const isNews = remaining !== this.#last || remaining === 0
    this.#last = remaining
    if (remaining > 0) this.#wait()
    if (isNews) this.#onTick(remaining)
  }
}
