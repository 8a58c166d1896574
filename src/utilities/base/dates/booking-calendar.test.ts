/*
 * Checks how the answer of a booking calendar is read, written back and searched by day. The cases
 * cover the order of days, prices sent as text, empty answers and entries that can't be read.
 */
import { expect, test } from 'vitest'
import { CalendarDay } from '@/platform/format/calendar-day'
import { parseJson, writeJson } from '@/platform/json/json'
import { BookingCalendar, dateInfoOf } from './booking-calendar'

/**
 * The price goes in as raw JSON, so a test can put quotes around it. The other fields are the same
 * for each entry, as a day is found by its key alone.
 */
const day = (digits: string, date: string, price: string) =>
  `"${digits}":{"_id":"${digits}","day":5,"month":6,"year":2024,"date":"${date}","lunar":{"day":29,"month":4,` +
  `"year":2024,"date":"29/4"},"holiday":null,"lowestPrice":${price}}`

test('a calendar keeps its days in order, also those of which nothing is known', () => {
  // A plain object would move 10062024 and 31122024 to the front as integer keys, while the
  // leading zero keeps 05062024 a text. Comparing the written text shows that the order survives.
  const text = `{${day('31122024', '2024-12-31', '1200000')},${day('05062024', '2024-06-05', '990000.5')},"10062024":null}`
  const calendar = BookingCalendar.read(parseJson(text))
  expect(writeJson(BookingCalendar.write(calendar))).toBe(text)
  expect(dateInfoOf(calendar, new CalendarDay(2024, 6, 5))?.lowestPrice).toBe(990000.5)
  expect(dateInfoOf(calendar, new CalendarDay(2024, 6, 10))).toBeUndefined()

  const sent = text.replace('1200000', '"1200000"')
  expect(dateInfoOf(BookingCalendar.read(parseJson(sent)), new CalendarDay(2024, 12, 31))?.lowestPrice).toBe(
    1200000,
  )
})

test('an empty answer is a calendar without days, a list of days is none; a day that isn’t one costs itself', () => {
  // toEqual takes a property that is undefined for an absent one, so `{ dates: undefined }` passes
  // as `{}`.
  expect([BookingCalendar.read(null), BookingCalendar.read({})]).toEqual([{}, {}])
  expect(() => BookingCalendar.read(['05062024'])).toThrow()
  const calendar = BookingCalendar.read({ '05062024': 5, '06062024': { lunar: [], lowestPrice: 9000 } })
  expect(dateInfoOf(calendar, new CalendarDay(2024, 6, 5))).toBeUndefined()
  expect(dateInfoOf(calendar, new CalendarDay(2024, 6, 6))?.lowestPrice).toBe(9000)
})
