import { Cubit } from '@/platform/state/cubit'
import { Countdown } from '@/platform/time/countdown'

/**
 * Counts several items down at once, in seconds by item. The view of one item reads its own:
 * `useBloc(countDown, { select: (seconds) => seconds.get(order) })`, undefined for what isn't counted.
 */
export class CountDownCubit<K> extends Cubit<ReadonlyMap<K, number>> {
  #countdown: Countdown | undefined

  constructor() {
    super(new Map())
  }

  /**
   * Counts these items from now on, and none from before. The first to end stops the others, too: `onEnd` loads the
   * items anew, and starts again.
   */
  initCountDown(items: readonly K[], secondsOf: (item: K) => number, onEnd: () => void): void {
    this.disposeTimer()
    const start = new Map(
      items.map((item) => [item, secondsOf(item)] as const).filter(([, left]) => left >= 1),
    )
    this.update(start)
    if (start.size === 0) return
    // The last second is shown as 0.
    const length = Math.min(...start.values()) + 1
    this.#countdown = new Countdown(Date.now() + length * 1000, (left) => {
      const passed = length - left / 1000
      this.update(new Map([...start].map(([item, seconds]) => [item, Math.max(seconds - passed, 0)])))
      if (left === 0) onEnd()
    })
  }

  /** Stops and forgets everything. */
  disposeTimer(): void {
    this.#countdown?.stop()
    this.update(new Map())
  }

  override dispose(): void {
    this.#countdown?.stop()
    super.dispose()
  }
}
