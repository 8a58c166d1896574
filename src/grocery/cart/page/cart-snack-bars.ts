import type { Notice } from '@/grocery/base/core/notices'
import { Cubit } from '@/platform/state/cubit'
import { after } from '@/platform/time/timer'

/** What the cart page tells the buyer: one message after the other, each for three seconds. */
export class CartSnackBars extends Cubit<Notice | undefined> {
  #waiting: readonly Notice[] = []
  #stop = () => {}

  constructor() {
    super(undefined)
  }

  /** A forced message takes the place of the present one. The others wait, and none of them twice. */
  show(notice: Notice, { isForce = false } = {}): void {
    if (this.isDisposed) return
    if (!this.state || isForce) {
      this.#stop()
      this.#stop = after(3000, () => this.#showNext())
      this.update(notice)
    } else if (!this.#waiting.some(({ message }) => message === notice.message))
      this.#waiting = [...this.#waiting, notice]
  }

  override dispose(): void {
    this.#stop()
    super.dispose()
  }

  #showNext(): void {
    const [next, ...others] = this.#waiting
    this.#waiting = others
    this.update(undefined)
    if (next) this.show(next)
  }
}
