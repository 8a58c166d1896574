/*
 * Tests the timer and what is built on it: countdown, throttle and debounce. Fake timers start the
 * clock at 0 before each test, so a deadline reads as the milliseconds from the test's start.
 * `advanceTimersByTime` moves the clock and fires what is due, while `setSystemTime` moves the
 * clock alone, as sleep does for a phone.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Countdown } from './countdown'
import { debounced } from './debounce'
import { Throttling } from './throttling'
import { after } from './timer'

const DAY = 86_400_000

beforeEach(() => {
  vi.useFakeTimers({ now: 0 })
})
afterEach(() => {
  vi.useRealTimers()
})

test('a timer waits for months, and can be called off at any time', () => {
  const action = vi.fn()
  const other = vi.fn()
  // 5,184,000,000 ms is more than one browser timer can hold, so `after` chains three. `cancel` is
  // called during the last, and must clear that one, not the first.
  after(60 * DAY, action)
  const cancel = after(60 * DAY, other)
  vi.advanceTimersByTime(60 * DAY - 1)
  expect(action).not.toHaveBeenCalled()
  cancel()
  vi.advanceTimersByTime(60 * DAY)
  expect(action).toHaveBeenCalledOnce()
  expect(other).not.toHaveBeenCalled()
})

test('a countdown ticks at whole seconds and ends once', () => {
  const seen: [number, number][] = []
  // The first wait is 2300 % 1000 = 300 ms, which brings the count onto whole seconds; from there
  // each wait is 1000.
  const countdown = new Countdown(2300, (remaining) => seen.push([Date.now(), remaining]))
  expect(countdown.remaining).toBe(3000)
  vi.advanceTimersByTime(10_000)
  expect(seen).toEqual([
    [300, 2000],
    [1300, 1000],
    [2300, 0],
  ])
})

test('a countdown is right again after the phone has slept', () => {
  const tick = vi.fn()
  new Countdown(100_000, tick)
  // The clock jumps but the timer still has its 1000 ms to go. It fires at 51,000 and tells
  // 49,000, with no ticks for the seconds slept through.
  vi.setSystemTime(50_000)
  vi.advanceTimersByTime(1000)
  expect(tick.mock.calls).toEqual([[49_000]])
  vi.setSystemTime(200_000)
  vi.advanceTimersByTime(5000)
  expect(tick.mock.calls).toEqual([[49_000], [0]])
})

test('a timer that fires a moment early or late shifts no second', () => {
  const tick = vi.fn()
  new Countdown(3000, tick)
  // The timer now fires at 999, where 2001 ms still round up to the 3000 already known: no tick,
  // but a new wait of 1 ms.
  vi.setSystemTime(-1)
  vi.advanceTimersByTime(1000)
  expect(tick).not.toHaveBeenCalled()
  vi.advanceTimersByTime(1)
  // Fires at 2004, 4 ms late; the 996 ms left still count as 1000.
  vi.setSystemTime(1004)
  vi.advanceTimersByTime(1000)
  expect(tick.mock.calls).toEqual([[2000], [1000]])
})

test('a countdown to a past moment ends, unless it is stopped', () => {
  const tick = vi.fn()
  new Countdown(-5000, tick)
  // Even a count that is over ends through a timer, which leaves time to stop it.
  new Countdown(-5000, tick).stop()
  expect(tick).not.toHaveBeenCalled()
  vi.advanceTimersByTime(5000)
  expect(tick.mock.calls).toEqual([[0]])
})

test('a throttle lets one call through in its time', () => {
  const changes: boolean[] = []
  const throttling = new Throttling(500, (isReady) => changes.push(isReady))
  const action = vi.fn(() => 'page')
  expect([throttling.throttle(action), throttling.throttle(action)]).toEqual(['page', undefined])
  vi.advanceTimersByTime(500)
  expect(throttling.throttle(action)).toBe('page')
  expect(action).toHaveBeenCalledTimes(2)
  expect(changes).toEqual([false, true, false])
})

test('a debounced action runs after the last call, at once when flushed, never when cancelled', () => {
  const search = vi.fn()
  const searchSoon = debounced(search, 300)
  searchSoon('b')
  vi.advanceTimersByTime(299)
  // Starts the 300 ms afresh, so the first call's timer never fires.
  searchSoon('bà')
  vi.advanceTimersByTime(299)
  expect(search).not.toHaveBeenCalled()
  vi.advanceTimersByTime(1)
  expect(search.mock.calls).toEqual([['bà']])

  searchSoon('bánh')
  searchSoon.flush()
  // The first flush has taken the waiting action, so this one finds nothing to run.
  searchSoon.flush()
  searchSoon('bún')
  searchSoon.cancel()
  vi.advanceTimersByTime(1000)
  expect(search.mock.calls).toEqual([['bà'], ['bánh']])
})
