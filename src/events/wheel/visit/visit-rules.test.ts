/*
 * Checks the rules of a visit that need no page: which part of the game comes first, what is said
 * about the stock, and how reminders are saved. The first two are tables of input and expected
 * result. The last runs against a fake host, with a clock that the test moves by hand.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { fakeHost } from '@/platform/host/fake-host'
import { Wheel } from '../base/wheel-records'
import { firstTab } from './landing/first-tab'
import { eventOf, ProductReminders } from './products/product-reminders'
import { stockText, WheelProduct } from './products/wheel-products'

/**
 * `meta` is spread last, so a case can add a current slot or replace a default.
 */
const wheelWith = (turns: number, meta = {}) =>
  Wheel.read({
    meta: { next_slot_id: 8, next_start_at: 600, next_end_at: 900, config: { last_turn: turns }, ...meta },
  })

// `undefined` stands for the wheel itself, 0 for the products of the current slot and 1 for those
// of the next.
test.each([
  ['who can play begins with the wheel', {}, wheelWith(2), undefined],
  ['who has no turn left can still buy', {}, wheelWith(0, { current_slot_id: 7 }), 0],
  ['the slot may be left out', {}, wheelWith(0), 0],
  ['between two slots nothing sells', {}, wheelWith(0, { current_slot_id: 0 }), undefined],
  ['a link may lead to the products', { page: '1' }, wheelWith(2), 0],
  ['or to those of a slot', { slotId: '7' }, wheelWith(2), 0],
  ['which may be the next one', { slotId: '8' }, wheelWith(2), 1],
])('%s', (_, link, wheel, tab) => {
  expect(firstTab(link, wheel)).toBe(tab)
})

test.each([
  [100, 'Mở bán'],
  [30, 'Đã bán 70'],
  [20, 'Sắp hết hàng'],
  [0, 'Hết hàng'],
])('of a hundred, %i are left: %s', (remain, text) => {
  expect(stockText({ quantity: 100, remain })).toBe(text)
})

afterEach(() => void vi.useRealTimers())

test('a reminder that the calendar has refused can be saved with the next tap', async () => {
  // Only these timers are faked, so promises still settle by themselves.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] })
  const answers = [null, 'event-1']
  const host = fakeHost({ event: { addEvent: () => answers.shift(), isEventExisted: false } })
  const reminders = new ProductReminders()
  const event = eventOf(WheelProduct.read({ product_id: 345 }), wheelWith(2))
  if (!event) throw new Error('The slot has its times')
  expect(event.description).toMatch(/\/su-kien\/vong-quay\?slotId=8&trackid=345$/)

  const taps = [reminders.save(1, event), reminders.save(1, event)]
  expect(await Promise.all(taps)).toEqual([false, false])
  vi.advanceTimersByTime(1100)
  expect(await reminders.save(1, event)).toBe(true)
  // Three saves, but two calls: the two simultaneous taps shared the one that was refused.
  expect(host.callsOf('addEvent')).toHaveLength(2)
  // The calendar isn't asked for what is known.
  await reminders.look(1, event)
  expect(reminders.state).toEqual({ 1: true })
  host.close()
})
