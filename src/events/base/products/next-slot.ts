import { after } from '@/platform/time/timer'

/**
 * Asks for what sells after a slot. The service may be out of reach, or some seconds behind and tell the old slot again:
 * then it is asked more and more seldom, until `stop`.
 */
export class NextSlot {
  readonly #firstPause: number
  #pause: number
  #cancel = () => {}

  /** `firstPause` in milliseconds. */
  constructor({ firstPause = 0 } = {}) {
    this.#firstPause = firstPause
    this.#pause = firstPause
  }

  /** `load` answers whether an answer came. */
  ask(load: () => Promise<boolean>): void {
    this.#cancel()
    let isCancelled = false
    const cancel = after(this.#pause, async () => {
      this.#pause = Math.min(Math.max(this.#pause * 2, 2000), 1_000_000)
      if (!(await load()) && !isCancelled) this.ask(load)
    })
    this.#cancel = () => {
      isCancelled = true
      cancel()
    }
  }

  stop(): void {
    this.#cancel()
    this.#pause = this.#firstPause
  }
}
