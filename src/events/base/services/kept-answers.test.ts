/*
 * Pins down how long an answer is kept and which outcome may replace it. The clock is faked, so
 * the ten minutes pass at once, and the kept answers are cleared after each test because they
 * belong to the module.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { fail, ok } from '@/platform/result/result'
import { forgetAnswers, keepAnswer } from './kept-answers'

beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(() => {
  vi.useRealTimers()
  forgetAnswers()
})

test('the same question is answered from memory for ten minutes, unless it is asked anew', async () => {
  let count = 0
  const ask = vi.fn(async () => ok(++count))
  const answer = async (page: number, isNew = false) => {
    const given = await keepAnswer(['/products', { page }], ask, { isNew })
    return given.ok && given.value
  }
  // The promise itself is kept, so a second question shares the first one's request while that is
  // still under way.
  expect(await Promise.all([answer(1), answer(1), answer(2)])).toEqual([1, 1, 2])
  vi.advanceTimersByTime(599_999)
  expect(await answer(1)).toBe(1)
  // At exactly 600,000 ms the answer no longer counts.
  vi.advanceTimersByTime(1)
  expect(await answer(1)).toBe(3)
  expect(await answer(1, true)).toBe(4)
  expect(await answer(1)).toBe(4)
  forgetAnswers()
  expect(await answer(1)).toBe(5)
})

test('a failure is asked again, but takes no newer answer away', async () => {
  let refuse = () => {}
  const late = new Promise<ReturnType<typeof fail>>((resolve) => {
    refuse = () => resolve(fail('refused'))
  })
  const first = keepAnswer(['/vouchers'], () => late)
  const second = keepAnswer(['/vouchers'], async () => ok('saved'), { isNew: true })
  // The older request fails after the newer answer took its place, and may remove only its own
  // entry.
  refuse()
  await Promise.all([first, second])
  const ask = vi.fn(async () => fail('refused'))
  expect(await keepAnswer(['/vouchers'], ask)).toEqual(ok('saved'))
  await keepAnswer(['/other'], ask)
  await keepAnswer(['/other'], ask)
  expect(ask).toHaveBeenCalledTimes(2)
})
