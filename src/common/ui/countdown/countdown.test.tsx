/*
 * Tests the boxed countdown and the hook beneath it in a real browser with a faked clock. Time
 * moves in two ways: `pass` runs the timers that fall due, while setting the system time moves
 * only the clock, as when a phone sleeps.
 */
import { act } from 'react'
import { beforeEach, expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { minutesText } from '@/platform/format/time-texts'
import { PlainCountdown } from './plain-countdown'
import { useCountdown } from './use-countdown'

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date', 'setTimeout', 'clearTimeout'] })
})

const pass = (seconds: number) => act(() => vi.advanceTimersByTime(seconds * 1000))

// 90000 seconds are 25 hours; whole days are dropped, which leaves 01. 'minutes' has no look of
// its own and so shows no hours.
test.for([
  ['coin', 3725, '01:02:05'],
  ['one_block', 3725, '01:02:05'],
  ['ranking', 90_000, '010000'],
  ['minutes', 3725, '02:05'],
  ['coin', -5, '00:00:00'],
] as const)('%s shows %i seconds as %s', async ([type, time, text]) => {
  const screen = await render(<PlainCountdown type={type} time={time} />)
  expect(screen.getByRole('timer').element().textContent).toBe(text)
})

test('a sale ends once; drawing it again changes nothing, another time starts anew', async () => {
  const onEnd = vi.fn()
  const widget = (time: number) => <PlainCountdown type="coin" time={time} onEnd={onEnd} />
  const screen = await render(widget(10))
  const text = () => screen.getByRole('timer').element().textContent
  await pass(4)
  // The same number keeps the deadline, so 6 of the 10 seconds are left rather than a new 10.
  await screen.rerender(widget(10))
  expect(text()).toBe('00:00:06')
  await pass(6)
  expect([text(), onEnd.mock.calls.length]).toEqual(['00:00:00', 1])
  await screen.rerender(widget(10))
  await pass(60)
  expect(onEnd).toHaveBeenCalledTimes(1)
  await screen.rerender(widget(60))
  expect(text()).toBe('00:01:00')
})

const Clock = ({ until, onEnd }: { until: number; onEnd: () => void }) => (
  <span role="timer">{minutesText(useCountdown(until, onEnd))}</span>
)

test('a hold goes by the clock, also after the phone has slept, and ends on broken seconds', async () => {
  const onTimeout = vi.fn()
  // The end is 89:59.5 away, and the hook rounds up to whole seconds, hence 90:00.
  const startTime = Date.now() - 500
  const screen = await render(<Clock until={startTime + 90 * 60_000} onEnd={onTimeout} />)
  const text = () => screen.getByRole('timer').element().textContent
  expect(text()).toBe('90:00')
  vi.setSystemTime(startTime + 30 * 60_000)
  await pass(1)
  expect(text()).toBe('59:59')
  // With 1.5 seconds left, the end falls between whole seconds; passing 3 must still call
  // `onTimeout` just once.
  vi.setSystemTime(startTime + 90 * 60_000 - 1500)
  await pass(3)
  expect([text(), onTimeout.mock.calls.length]).toEqual(['00:00', 1])
})
