/*
 * Runs the countdown on a fake clock that starts at 0 and compares the numbers it shows, with the
 * end as a last entry.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { HeaderCountDownCubit } from './header-count-down-cubit'

beforeEach(() => void vi.useFakeTimers({ now: 0 }))
afterEach(() => void vi.useRealTimers())

function countFrom(seconds: number) {
  const countDown = new HeaderCountDownCubit(seconds)
  const seen: (number | 'end')[] = []
  countDown.subscribe((left) => seen.push(left))
  countDown.timeout.listen(() => seen.push('end'))
  countDown.initialTime(seconds)
  return { countDown, seen }
}

test('ends a second after 0', () => {
  const { seen } = countFrom(3)
  // The count starts at 3 already, so 3 isn't told again. The end comes at 4000 ms, a second after
  // 0.
  vi.advanceTimersByTime(3999)
  expect(seen).toEqual([2, 1, 0])
  vi.advanceTimersByTime(5000)
  expect(seen).toEqual([2, 1, 0, 'end'])
})

test('is right as soon as a sleeping phone wakes', () => {
  const [long, short] = [countFrom(100), countFrom(20)]
  vi.setSystemTime(30_000)
  // At 31,000 ms the long count, which ends at 101,000, has 70 seconds left and shows 69. The
  // short one ended at 21,000.
  vi.advanceTimersByTime(1000)
  expect(long.seen).toEqual([69])
  expect(short.seen).toEqual([0, 'end'])
})

test('another configuration goes on with the same time, and begins anew with another or after the end', () => {
  const { countDown, seen } = countFrom(3)
  vi.advanceTimersByTime(1000)
  countDown.initialTime(3)
  vi.advanceTimersByTime(1000)
  expect(seen.splice(0)).toEqual([2, 1])
  countDown.initialTime(2)
  vi.advanceTimersByTime(3000)
  expect(seen.splice(0)).toEqual([2, 1, 0, 'end'])
  countDown.initialTime(2)
  vi.advanceTimersByTime(3000)
  expect(seen.splice(0)).toEqual([2, 1, 0, 'end'])
  countDown.initialTime(5)
  // A time of 0 stops the count without an end.
  countDown.initialTime(0)
  vi.advanceTimersByTime(9000)
  expect(seen).toEqual([5])
})
