import { reportError } from '../report/report-error'

export type Unsubscribe = () => void

/**
 * Things that happen once: a page to open, a message to show, an order paid. Who listens later never hears of
 * them. What has a present value belongs into a `Cubit`.
 */
export class Signal<T = void> {
  #listeners: readonly ((value: T) => void)[] = []
  #waiting: T[] = []
  #isDelivering = false

  listen(listener: (value: T) => void): Unsubscribe {
    // Wrapped, so that one function may listen twice.
    const own = (value: T) => listener(value)
    this.#listeners = [...this.#listeners, own]
    return () => {
      this.#listeners = this.#listeners.filter((other) => other !== own)
    }
  }

  get hasListeners(): boolean {
    return this.#listeners.length > 0
  }

  /** Tells every listener at once. What a listener sends meanwhile comes after, so that all hear one order. */
  send(value: T): void {
    this.#waiting.push(value)
    if (this.#isDelivering) return
    this.#isDelivering = true
    while (this.#waiting.length > 0) {
      const next = this.#waiting.shift() as T
      for (const listener of this.#listeners) {
        // Who left during this delivery hears no more.
        if (!this.#listeners.includes(listener)) continue
        try {
          listener(next)
        } catch (error) {
          reportError(error)
        }
      }
    }
    this.#isDelivering = false
  }
}
