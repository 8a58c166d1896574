// A longer wait would overflow the browser's timers and end at once.
const LONGEST = 2 ** 31 - 1

/** Runs an action once, later. Answers a function that calls it off. */
export function after(milliseconds: number, action: () => void): () => void {
  let timer: ReturnType<typeof setTimeout>
  const wait = (left: number) => {
    timer = setTimeout(() => (left > LONGEST ? wait(left - LONGEST) : action()), Math.min(left, LONGEST))
  }
  wait(milliseconds)
  return () => clearTimeout(timer)
}

/** Completes later, for who has nothing to call off. */
export const pause = (milliseconds: number): Promise<undefined> =>
  new Promise((resolve) => after(milliseconds, () => resolve(undefined)))
