import { beforeEach, expect, test, vi } from 'vitest'
import { CountDownCubit } from './count-down-cubit'

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date', 'setTimeout', 'clearTimeout'] })
  return () => vi.useRealTimers()
})

const secondsOf = (order: string) => ({ a: 3, b: 10, c: 0 })[order] ?? 0

function start() {
  const countDown = new CountDownCubit<string>()
  const onEnd = vi.fn()
  countDown.initCountDown(['a', 'b', 'c'], secondsOf, onEnd)
  return { countDown, onEnd, left: () => [...countDown.state] }
}

test('the first to end shows 0 for a second, and stops the others until they are started again', () => {
  const { countDown, onEnd, left } = start()
  vi.advanceTimersByTime(3000)
  expect([left(), onEnd.mock.calls.length]).toEqual([Object.entries({ a: 0, b: 7 }), 0])
  vi.advanceTimersByTime(60_000)
  expect([left(), onEnd.mock.calls.length]).toEqual([Object.entries({ a: 0, b: 6 }), 1])
  countDown.initCountDown(['b'], secondsOf, onEnd)
  vi.advanceTimersByTime(2000)
  expect([left(), onEnd.mock.calls.length]).toEqual([[['b', 8]], 1])
  countDown.dispose()
  expect(vi.getTimerCount()).toBe(0)
})

test('what passed in the background counts', () => {
  const { countDown, onEnd, left } = start()
  countDown.initCountDown(['b'], secondsOf, onEnd)
  vi.setSystemTime(Date.now() + 6000)
  vi.advanceTimersByTime(1000)
  expect(left()).toEqual([['b', 3]])
  vi.setSystemTime(Date.now() + 60_000)
  vi.advanceTimersByTime(1000)
  expect([left(), onEnd.mock.calls.length]).toEqual([[['b', 0]], 1])
})

test('with nothing to count, nothing ends', () => {
  const countDown = new CountDownCubit<string>()
  const onEnd = vi.fn()
  countDown.initCountDown(['c'], secondsOf, onEnd)
  vi.advanceTimersByTime(5000)
  expect([countDown.state.size, onEnd.mock.calls.length]).toEqual([0, 0])
})
