/*
 * Plays two days of popups against a faked clock, then a clock that was set back. The rows of
 * `days` build on one another: storage is emptied before each test, not between rows, so each row
 * goes on from what the earlier ones left.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { preferences } from '@/platform/storage/preferences'
import { getCanShowPopup, initDataFromConfig, nextNeedToShowPopup, onPopupShown } from './popup-order'

beforeEach(() => {
  preferences.clear()
  vi.useFakeTimers()
})
afterEach(() => {
  vi.useRealTimers()
})

/**
 * The pause must be longer than 1800 seconds: after a popup at 08:01 the next is still held back
 * at 08:31, and comes at 08:32.
 */
const order = { priorities: ['dob', 'rating', 'game', 'utility'], interval: 1800 }

/** Time of day, what happens, and the popup that may come then. */
const days: readonly (readonly [time: string, what: string, offered: string | undefined])[] = [
  ['1 08:00', 'open', 'dob'],
  ['1 08:01', 'shown dob', undefined],
  ['1 08:31', '', undefined],
  ['1 08:32', '', 'rating'],
  ['1 08:33', 'leave out', 'game'],
  // The station's sheet keeps them away, and has no place in their order.
  ['1 08:34', 'shown', undefined],
  ['1 09:00', 'open', undefined],
  ['1 09:05', '', 'game'],
  // A popup out of its turn takes nobody's place.
  ['1 09:06', 'shown utility', undefined],
  ['1 09:40', '', 'game'],
  ['1 09:41', 'shown game', undefined],
  ['1 12:00', '', undefined],
  ['1 12:01', 'open', undefined],
  ['2 07:00', 'open', 'dob'],
  ['2 07:01', 'leave out', 'rating'],
  ['2 07:02', 'shown rating', undefined],
  ['2 07:40', 'open', 'game'],
]

test('each popup comes once a day, in its order and with a pause', () => {
  const offers = days.map(([time, what]) => {
    const [day, clock] = time.split(' ')
    // Without a zone this is local time, which is also how `isToday` compares days.
    vi.setSystemTime(`2024-06-0${day}T${clock}:00`)
    // A bare `shown` leaves `type` undefined; an empty text does nothing but ask.
    const [action, type] = what.split(' ')
    if (action === 'open') initDataFromConfig(order)
    else if (action === 'leave') nextNeedToShowPopup()
    else if (action === 'shown') onPopupShown(type)
    return [time, what, getCanShowPopup()]
  })
  expect(offers).toEqual(days)
})

test('a clock that was set back doesn’t keep the popups away', () => {
  vi.setSystemTime('2030-01-01')
  onPopupShown()
  // The time passed is now negative, which counts as a finished pause.
  vi.setSystemTime('2024-06-01')
  initDataFromConfig(order)
  expect(getCanShowPopup()).toBe('dob')
})
