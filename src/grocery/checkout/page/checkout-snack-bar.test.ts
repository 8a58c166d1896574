/*
 * Checks the order, the repetition and the timing of the snack bar's messages, on fake timers so
 * that seconds pass at once.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { InfoMessage } from '@/grocery/base/orders/info-messages'
import { CheckoutSnackBar } from './checkout-snack-bar'

beforeEach(() => {
  // Vitest runs the returned function after each test, which brings the real timers back.
  vi.useFakeTimers()
  return () => vi.useRealTimers()
})

const hint = (message: string, priority: number, buttonText = '') =>
  InfoMessage.make({ type: 'snackbar', message, priority, buttonText })

test('each hint comes once, by its priority, as long as the server keeps sending it', () => {
  const snackBar = new CheckoutSnackBar()
  const [first, second] = [hint('T1', 1), hint('T2', 2)]
  // Hiding first means that each entry holds only what its own call showed. The third call comes
  // back to T1, which was already shown, and the empty list makes T1 forgotten, so the last call
  // shows it again.
  const shown = [[first, second], [second, first], [first, second], [first], [], [first]].map((messages) => {
    snackBar.hide()
    snackBar.showHint(messages)
    return snackBar.state?.message
  })
  expect(shown).toEqual(['T1', 'T2', undefined, undefined, undefined, 'T1'])
})

test('one with a button stays longer, and a later one has its whole time', () => {
  const snackBar = new CheckoutSnackBar()
  snackBar.showHint([hint('T1', 1, 'Xem')])
  // T1 would go at 7000 ms. T2 replaces it at 6900 and must still stand at 9800, which fails if
  // T1's timer survives.
  vi.advanceTimersByTime(6900)
  expect(snackBar.state?.message).toBe('T1')
  snackBar.show({ type: 'success', message: 'T2' })
  vi.advanceTimersByTime(2900)
  expect(snackBar.state?.message).toBe('T2')
  vi.advanceTimersByTime(100)
  expect(snackBar.state).toBeUndefined()
})
