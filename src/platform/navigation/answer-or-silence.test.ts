import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { answerOrSilence } from './answer-or-silence'
import { rootNavigator } from './navigator'
import { appInFront } from './use-route'

beforeEach(() => {
  vi.useFakeTimers()
  rootNavigator.restart('Thanh toán')
})
afterEach(() => vi.useRealTimers())

const outcome = vi.fn()
const wait = () => {
  outcome.mockClear()
  void answerOrSilence(new Promise(() => {}), rootNavigator.top).then(outcome)
}

test('who is back from another application hears of its silence after a while', async () => {
  wait()
  appInFront.update(false)
  await vi.advanceTimersByTimeAsync(60_000)
  appInFront.update(true)
  await vi.advanceTimersByTimeAsync(3000)
  expect(outcome).not.toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(1000)
  expect(outcome).toHaveBeenCalledWith(undefined)
})

test('who still pays in a page above isn’t back, and is when that has closed', async () => {
  wait()
  void rootNavigator.push('Ví')
  appInFront.update(false)
  appInFront.update(true)
  await vi.advanceTimersByTimeAsync(60_000)
  expect(outcome).not.toHaveBeenCalled()
  rootNavigator.pop()
  await vi.advanceTimersByTimeAsync(4000)
  expect(outcome).toHaveBeenCalledWith(undefined)
})
