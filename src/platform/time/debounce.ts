import { after } from './timer'

export interface Debounced<A extends unknown[]> {
  (...args: A): void
  /** Runs the waiting action now, if there is one. */
  flush(): void
  cancel(): void
}

/** An action that runs once its calls have paused for a while, with what the last one was given. */
export function debounced<A extends unknown[]>(
  action: (...args: A) => void,
  milliseconds: number,
): Debounced<A> {
  let waiting: (() => void) | undefined
  let stopTimer = () => {}

  const cancel = () => {
    stopTimer()
    waiting = undefined
  }
  const flush = () => {
    const run = waiting
    cancel()
    run?.()
  }
  const call = (...args: A) => {
    cancel()
    waiting = () => action(...args)
    stopTimer = after(milliseconds, flush)
  }
  return Object.assign(call, { flush, cancel })
}
