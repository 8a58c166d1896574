/*
 * Taps reminders against a fake host and checks both the calendar calls and the toasts, which are
 * read from the overlays as JSON. The throttle is shared by all tests, so the clock is faked and
 * moved on after each one.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { fakeHost } from '@/platform/host/fake-host'
import { overlays } from '@/platform/navigation/overlays'
import { ReminderInfo, remind } from './reminder'

beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(() => {
  // The taps of one test are too quick after those of another.
  vi.advanceTimersByTime(5000)
  vi.useRealTimers()
  overlays.update([])
})

const sale = { schedule_title: 'Sale', schedule_time_from: 1_700_000_000, schedule_time_to: 1_700_003_600 }

const told = () => JSON.stringify(overlays.state.map(({ content }) => content))

test('of two quick taps one sets a reminder; a third, later, sets another', async () => {
  const host = fakeHost({ event: { addEvent: 'id' } })
  const reminder = ReminderInfo.read(sale)
  await Promise.all([remind(reminder), remind(reminder)])
  expect(host.callsOf('addEvent')).toEqual([
    { title: 'Sale', description: '', from: 1_700_000_000_000, to: 1_700_003_600_000, alert: 0 },
  ])
  // The start is 22:13 UTC on 14 November, so hour and day depend on the machine's time zone.
  expect(told()).toMatch(/Quay lại vào lúc \d\dh13 1[45]\/11\/2023 nhé/)
  // Longer than the throttle's 1000 milliseconds, so the next tap counts again.
  vi.advanceTimersByTime(1200)
  await remind(reminder)
  expect(host.callsOf('addEvent')).toHaveLength(2)
})

test.each([
  ['has no times', { schedule_title: 'Sale' }, 0],
  ['is refused by the phone', sale, 1],
])('a reminder that %s is told as failed', async (_, reminder, calls) => {
  // This host has no answer for addEvent. A reminder without times fails before the host is asked,
  // hence 0 calls.
  const host = fakeHost()
  await remind(ReminderInfo.read(reminder))
  expect(told()).toContain('Thêm vào lịch không thành công, vui lòng thử lại')
  expect(host.calls).toHaveLength(calls)
})
