/*
 * Replaces clock and timers, so that `rest` runs through its seconds at once.
 */
import { expect, test, vi } from 'vitest'
import { rest } from './rest'

// Timers of 200 ms are in time, and 15 of them make 3000. Those of 400 miss the limit of 230, so
// calm stays 0 until 25 rounds reach 10,000.
test.each([
  ['at ease', 200, 3000],
  ['that is always busy', 400, 10_000],
])('a phone %s', async (_, timer, end) => {
  let now = 0
  vi.spyOn(performance, 'now').mockImplementation(() => now)
  vi.spyOn(globalThis, 'setTimeout').mockImplementation((action) => {
    now += timer
    queueMicrotask(action as () => void)
    return 0 as never
  })
  await rest()
  vi.restoreAllMocks()
  expect(now).toBe(end)
})
