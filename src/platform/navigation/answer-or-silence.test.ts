import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { answerOrReturn, answerOrSilence } from './answer-or-silence'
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

test('who touches the module again is back from a login that lay over it', async () => {
  const touches = new EventTarget()
  vi.stubGlobal('addEventListener', touches.addEventListener.bind(touches))
  vi.stubGlobal('removeEventListener', touches.removeEventListener.bind(touches))
  onTestFinished(() => void vi.unstubAllGlobals())
  const touch = () => touches.dispatchEvent(new Event('pointerdown'))

  outcome.mockClear()
  void answerOrReturn(new Promise(() => {})).then(outcome)
  // The second of two quick taps.
  touch()
  await vi.advanceTimersByTimeAsync(60_000)
  expect(outcome).not.toHaveBeenCalled()
  touch()
  await vi.advanceTimersByTimeAsync(1000)
  expect(outcome).toHaveBeenCalledWith(undefined)
})
