import { after } from '@/platform/time/timer'

/**
 * Asks for what sells after a slot, more and more seldom, until `stop`. The service may be out of reach, or some seconds
 * behind and tell the old slot again.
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

  ask(load: () => Promise<unknown>): void {
    this.#cancel()
    let isCancelled = false
    const cancel = after(this.#pause, async () => {
      this.#pause = Math.min(Math.max(this.#pause * 2, 2000), 1_000_000)
      await load()
      if (!isCancelled) this.ask(load)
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
