import { Countdown } from '@/platform/time/countdown'

interface VerifyTimerCallbacks {
  /** Hears the milliseconds left at every second, 0 last. */
  onTick?: (remaining: number) => void
  onFinish?: () => void
}

/** Counts down the time until a code may be asked for again. Who owns it cancels it. */
export class VerifyTimer {
  readonly #duration: number
  readonly #callbacks: VerifyTimerCallbacks
  #countdown: Countdown | undefined

  /** The duration in milliseconds. */
  constructor(duration: number, callbacks: VerifyTimerCallbacks) {
    this.#duration = duration
    this.#callbacks = callbacks
  }

  /** Starts from the beginning, also while it runs. */
  start(): void {
    const { onTick, onFinish } = this.#callbacks
    this.cancel()
    this.#countdown = new Countdown(Date.now() + this.#duration, (remaining) => {
      onTick?.(remaining)
      if (remaining === 0) onFinish?.()
    })
  }

  cancel(): void {
    this.#countdown?.stop()
  }
}
