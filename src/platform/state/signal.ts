import { reportError } from '../report/report-error'

export type Unsubscribe = () => void

/**
 * Things that happen once: a page to open, a message to show, an order paid. Who listens later never hears of
 * them. What has a present value belongs into a `Cubit`.
 */
export class Signal<T = void> {
  #listeners: readonly Listener<T>[] = []
  readonly #waiting: { value: T; listeners: readonly Listener<T>[] }[] = []
  #isDelivering = false

  listen(listener: Listener<T>): Unsubscribe {
    // Wrapped, so that one function may listen twice.
    const own: Listener<T> = (value) => listener(value)
    this.#listeners = [...this.#listeners, own]
    return () => {
      this.#listeners = this.#listeners.filter((other) => other !== own)
    }
  }

  get hasListeners(): boolean {
    return this.#listeners.length > 0
  }

  /**
   * Tells all who listen now, at once. What a listener sends meanwhile comes after, so that all hear one order; who
   * left meanwhile hears no more.
   */
  send(value: T): void {
    this.#waiting.push({ value, listeners: this.#listeners })
    if (this.#isDelivering) return
    this.#isDelivering = true
    for (let next = this.#waiting.shift(); next; next = this.#waiting.shift()) {
      for (const listener of next.listeners) {
        if (this.#listeners.includes(listener)) tell(listener, next.value)
      }
    }
    this.#isDelivering = false
  }
}

type Listener<T> = (value: T) => void

/** A fault in one listener is reported and keeps nothing from the others. */
export function tell<T>(listener: Listener<T>, value: T): void {
  try {
    listener(value)
  } catch (error) {
    reportError(error)
  }
}
