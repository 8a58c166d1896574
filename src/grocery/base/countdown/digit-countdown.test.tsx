import { act } from 'react'
import { beforeEach, expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { DigitCountdown } from './digit-countdown'

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date', 'setTimeout', 'clearTimeout'] })
})

test.each([
  [3725, '01:02:04', 0],
  [360_001, '100:00:00', 0],
  [0, '00:00:00', 1],
  [-5, '00:00:00', 1],
])('%i seconds, one second later: %s', async (seconds, text, ended) => {
  const onEnd = vi.fn()
  const colors = { textColor: 'white', boxColor: 'red', colonColor: 'red' }
  const screen = await render(<DigitCountdown seconds={seconds} onEnd={onEnd} {...colors} />)
  await act(() => vi.advanceTimersByTime(1000))
  expect(screen.getByRole('timer').element().textContent).toBe(text)
  await screen.rerender(<DigitCountdown seconds={9} onEnd={onEnd} {...colors} />)
  expect([screen.getByRole('timer').element().textContent, onEnd.mock.calls.length]).toEqual([text, ended])
})
