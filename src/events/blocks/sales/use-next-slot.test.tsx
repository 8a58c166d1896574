/*
 * Runs the hook with fake timers and a load that keeps answering false, and counts the calls as
 * time goes on.
 */
import { expect, test, vi } from 'vitest'
import { renderHook } from 'vitest-browser-react'
import { useNextSlot } from './use-next-slot'

test('asks more and more seldom while the service tells of no next slot', async () => {
  vi.useFakeTimers({ toFake: ['Date', 'setTimeout', 'clearTimeout'] })
  const load = vi.fn(async () => false)
  const { result, unmount } = await renderHook(() => useNextSlot(0, load))
  result.current()
  const counts: number[] = []
  // Calls come at 0, 2, 6 and 14 seconds, so the waits double. The steps stop at 0, 2, 6, 13 and
  // 14 seconds, hence the repeated 3.
  for (const seconds of [0, 2, 4, 7, 1]) {
    await vi.advanceTimersByTimeAsync(seconds * 1000)
    counts.push(load.mock.calls.length)
  }
  expect(counts).toEqual([1, 2, 3, 3, 4])
  await unmount()
  await vi.advanceTimersByTimeAsync(3_600_000)
  expect(load).toHaveBeenCalledTimes(4)
  vi.useRealTimers()
})
