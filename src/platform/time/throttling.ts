import { after } from './timer'

/** Lets an action run at most once in a while: the first call runs, those soon after do nothing. */
export class Throttling {
  readonly #duration: number
  readonly #onChange: ((isReady: boolean) => void) | undefined
  #isReady = true

  /** `onChange` hears when the throttle closes and opens again. */
  constructor(milliseconds: number, onChange?: (isReady: boolean) => void) {
    this.#duration = milliseconds
    this.#onChange = onChange
  }

  get isReady(): boolean {
    return this.#isReady
  }

  throttle<T>(action: () => T): T | undefined {
    if (!this.#isReady) return undefined
    this.#setReady(false)
    after(this.#duration, () => this.#setReady(true))
    return action()
  }

  #setReady(isReady: boolean): void {
    this.#isReady = isReady
    this.#onChange?.(isReady)
  }
}
