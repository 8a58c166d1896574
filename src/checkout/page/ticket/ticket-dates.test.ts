/*
 * Checks which days a ticket offers and accepts, with the clock stopped so that "today" is known.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { TicketInfo } from '@/checkout/base/checkout-model'
import { DateTime } from '@/platform/format/date-time'
import { choosableDay, choosableDays, validityOf } from './ticket-dates'

// It is 15 June 2030, so a validity that began on the 1st is offered from the 15th.
beforeEach(() => void vi.useFakeTimers({ now: DateTime.local(2030, 6, 15, 9).epoch }))
afterEach(() => void vi.useRealTimers())

/**
 * The ticket carries its moments as strings of seconds, while epoch counts milliseconds.
 */
const ticket = (from: DateTime, to: DateTime) =>
  TicketInfo.make({ startDate: String(from.epoch / 1000), endDate: String(to.epoch / 1000) })

test('a day is chosen within the validity, and none that has passed', () => {
  const running = ticket(DateTime.local(2030, 6, 1), DateTime.local(2030, 6, 30))
  expect(choosableDays(running)).toEqual({ min: '2030-06-15', max: '2030-06-30' })
  expect(choosableDays(ticket(DateTime.local(2030, 7, 1), DateTime.local(2030, 7, 2))).min).toBe('2030-07-01')
  // The 14th has passed, both ends are allowed, and 1 July is too late. An empty text sorts before
  // every date and is refused as well.
  const days = ['2030-06-14', '2030-06-15', '2030-06-30', '2030-07-01', '']
  expect(days.map((day) => choosableDay(day, running)?.day)).toEqual([
    undefined,
    15,
    30,
    undefined,
    undefined,
  ])
})

test('without a validity there is no last day', () => {
  expect(choosableDays(undefined)).toEqual({ min: '2030-06-15' })
  expect(choosableDay('2041-01-01', undefined)?.year).toBe(2041)
  // A start alone makes no validity.
  expect(validityOf(TicketInfo.make({ startDate: '1900000000' }))).toBeUndefined()
})
