/*
 * Follows a reminder from the tap through the phone's calendar to storage, the count on the deal
 * and the service. Host, service and clock are faked, so the test decides when the calendar
 * answers and when a tap is late enough to count. The stored reminders are shared by the module,
 * and each test sets them anew before it starts.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test, vi } from 'vitest'
import { fakeHost } from '@/platform/host/fake-host'
import { preferences } from '@/platform/storage/preferences'
import { SaleSlot } from '../base/products/sale-records'
import { remindOfProduct } from './remind-of-product'
import { SaleLanding } from './sale-landing'
import { saleReminders } from './sale-reminders'

test('a reminder counts when the calendar has taken it, though the buyer is elsewhere by then', async () => {
  // Eight in the morning at +07:00, an hour before slot 5 begins.
  vi.useFakeTimers({ now: Date.UTC(2026, 0, 5, 1), toFake: ['Date', 'setTimeout', 'clearTimeout'] })
  // Slot 4 isn't in this sale, yet its reminder survives below, as the daily sale hasn't told its
  // slots.
  preferences.set('database_remind', ['4-77'])
  // Replaced by the promise's own resolve once the calendar is asked a second time.
  let accept = (_id: string) => {}
  // One answer for each question: the first fails, the second stays open until accept is called.
  const answers = [
    () => Promise.reject(new Error('no calendar')),
    () =>
      new Promise((resolve) => {
        accept = resolve
      }),
  ]
  const host = fakeHost({
    '/native': { actionGetUDID: 'phone-1' },
    event: { addEvent: () => answers.shift()?.() },
  })
  const slots = [5, 6].map((id) => ({
    id,
    slot: `2026-01-0${id} 09:00:00`,
    filters: [1, 2].map((category_group_id) => ({ category_group_id })),
  }))
  const { requests } = answerWith(
    http.post('*/event/info/detail', () => HttpResponse.json({ data: { event_info: {} } })),
    http.post('*/ajax-deal/', () => HttpResponse.json({ status: 1, data: { wait_time: 60, slots } })),
    http.post('*/ajax-product/', () =>
      HttpResponse.json({ data: { products: [{ id: 7, name: 'Nồi', reminder: 2 }] } }),
    ),
    http.get('*/flash-deal/reminder', () => HttpResponse.json({ status: 1 })),
  )
  const landing = new SaleLanding('flash')
  await landing.load()
  const [slot] = landing.state.session.slots
  const [, other] = slot?.categories ?? []
  const products = landing.productsOnShow
  if (!slot || !other || !products) return expect.fail()
  void products.open()
  await vi.waitFor(() => expect(products.state.items).toHaveLength(1), { interval: 200 })
  // Reads the product afresh, as an update replaces the items. The call isn't awaited, for it
  // lasts as long as the calendar is open; the second that passes lets the next tap through the
  // throttle.
  const remind = async () => {
    const [product] = products.state.items
    if (product) void remindOfProduct({ landing, slot, products, product, position: 0 })
    await vi.advanceTimersByTimeAsync(1000)
  }

  await remind()
  await vi.waitFor(() => expect(host.callsOf('addEvent')).toHaveLength(1))
  expect(saleReminders.has(5, '7')).toBe(false)
  // A new tap counts only after the failure has cleared the deal from those awaited, hence the
  // repeats.
  await vi.waitFor(async () => {
    await remind()
    expect(host.callsOf('addEvent')).toHaveLength(2)
  })
  // A second tap while the calendar is open.
  await remind()
  // The buyer leaves the list before the calendar answers; the count must still reach it.
  landing.chooseCategory(other)
  accept('event-1')
  await vi.waitFor(() => expect(saleReminders.has(5, '7')).toBe(true))
  expect(preferences.texts('database_remind')).toEqual(['4-77', '5-7'])
  // A product id that looks like a stored key isn't taken for one.
  expect(saleReminders.has(undefined, '5-7')).toBe(false)
  // The service said 2. One reminder makes 3, though the buyer tapped again while the calendar was
  // open.
  expect(products.state.items[0]?.reminders).toBe(3)
  await vi.waitFor(() => expect(requests.at(-1)?.url).toContain('reminder?id=7'))
  expect(requests.at(-1)?.headers.authdata).toBe('{"device_id": "phone-1","customer_id": ""}')
  expect(host.callsOf('addEvent')).toHaveLength(2)
  // It ends where slot 6 begins, a day later. Without a next slot it would last 10,800 seconds,
  // three hours.
  expect(host.callsOf('addEvent')[1]).toEqual({
    title: '[Zorvo Flash Sale] Nồi',
    description: 'https://zorvo.example/flash-sale?slotId=5&fromItem=7',
    // Nine o'clock in the country, wherever the phone is.
    from: Date.UTC(2026, 0, 5, 2),
    to: Date.UTC(2026, 0, 6, 2),
    alert: 5,
  })
  vi.useRealTimers()
})

test('reminders of slots that no sale offers any more are forgotten', () => {
  const slots = (...ids: number[]) => ids.map((id) => SaleSlot.make({ id }))
  preferences.set('database_remind', ['4-77', '5-7', '80-1'])
  saleReminders.keepFor('flash', slots(5, 6))
  // Slot 80 may still belong to the daily sale, which hasn't told its slots yet.
  expect(saleReminders.has(80, '1')).toBe(true)
  saleReminders.keepFor('daily', slots(80))
  // Now both sales have: 5 is in the flash sale, 80 in the daily one, and 4 in neither.
  expect(preferences.texts('database_remind')).toEqual(['5-7', '80-1'])
})
