/*
 * Checks the stored form of the reminded slots and the path of a reminder to a fake host, whose
 * recorded calls show what was sent.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { fakeHost } from '@/platform/host/fake-host'
import { preferences } from '@/platform/storage/preferences'
import { addFlashSaleEvent, remindedSlots } from './flash-sale-reminders'

// The tests share the stored preferences, so each starts with none.
beforeEach(() => preferences.clear())

test('remembers which slots have a reminder, and takes none for another', () => {
  for (const id of ['12', '34', '12']) remindedSlots.add(id)
  expect(preferences.text('flash_sale_slot_ids')).toBe('12,34')
  // "1" and "2,3" both occur inside the stored "12,34", so a plain substring search would wrongly
  // find them.
  expect(['12', '34', '1', '2,3'].map(remindedSlots.has)).toEqual([true, true, false, false])
})

test('puts a slot into the calendar once for two quick taps', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const host = fakeHost({ online_grocery_app: { addEvent: 'event-1' } })
  const slot = { timeRange: '09:00 - 10:00', startAt: 1_700_000_000, endAt: 1_700_003_600 }
  const tap = () => addFlashSaleEvent(slot, 'https://zorvo.example/sale')

  expect(await Promise.all([tap(), tap()])).toEqual(['event-1', undefined])
  // Passes the time in which a further tap is ignored: three taps make two calls.
  vi.advanceTimersByTime(1000)
  expect(await tap()).toBe('event-1')
  expect(host.callsOf('addEvent')).toHaveLength(2)
  // Seconds become milliseconds, and the end gains 300 seconds: 1,700,003,600 becomes
  // 1,700,003,900,000.
  expect(host.callsOf('addEvent')[0]).toEqual({
    title: '[Zorvo Flash Sale] 09:00 - 10:00',
    description: 'https://zorvo.example/sale',
    from: 1_700_000_000_000,
    to: 1_700_003_900_000,
    alert: 5,
  })
  vi.useRealTimers()
})
