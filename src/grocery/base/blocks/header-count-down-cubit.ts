import { Cubit } from '@/platform/state/cubit'
import { Signal } from '@/platform/state/signal'
import { Countdown } from '@/platform/time/countdown'

/** The seconds until a block's offer ends. */
export class HeaderCountDownCubit extends Cubit<number> {
  /** A second after 0 was shown. */
  readonly timeout = new Signal()
  #initialTime = 0
  #countdown: Countdown | undefined

  /** So many seconds were left at that moment. Told the same number again, it goes on with the count that runs. */
  initialTime(seconds: number, since = Date.now()): void {
    if (seconds > 0 && seconds === this.#initialTime && this.#countdown) return
    this.#stop()
    this.#initialTime = seconds
    if (seconds <= 0) return
    // The last second is shown as 0.
    const countdown = new Countdown(since + (seconds + 1) * 1000, (left) => this.#show(left))
    this.#countdown = countdown
    this.update(shown(countdown.remaining))
  }

  override dispose(): void {
    this.#stop()
    super.dispose()
  }

  #show(left: number): void {
    this.update(shown(left))
    if (left > 0) return
    this.#stop()
    this.timeout.send()
  }

  #stop(): void {
    this.#countdown?.stop()
    this.#countdown = undefined
  }
}

const shown = (left: number) => Math.max(left / 1000 - 1, 0)
