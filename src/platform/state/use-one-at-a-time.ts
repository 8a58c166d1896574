import { useRef } from 'react'

/** An action that taps start once: they do nothing until it has ended, with all that it opens and waits for. */
export function useOneAtATime<A extends unknown[]>(
  action: (...args: A) => Promise<unknown>,
): (...args: A) => void {
  const isRunning = useRef(false)
  return (...args) => {
    if (isRunning.current) return
    isRunning.current = true
    void action(...args).finally(() => {
      isRunning.current = false
    })
  }
}
