/*
 * Checks that a bought ticket can be read whatever odd values it holds, and that payment records
 * are stricter: they throw on a value of the wrong type and name its field.
 */
import { expect, test } from 'vitest'
import { DateTime } from '@/platform/format/date-time'
import { writeJson } from '@/platform/json/json'
import { CoursePayment, FlowerPayment, LotteryPayment } from '../base/orders/payment-records'
import { BusTicket } from './bus-tickets'

const trip = {
  departureCityName: 'Hồ Chí Minh',
  arrivalDate: '2024-06-05T23:30:00+07:00',
  duration: 420,
  driverPhoneNumber: '0901, 0902',
}
const ticket = { id: 4711, ticketCode: 'VT77', itineraries: [trip], policies: [{ title: 'Trước 24 giờ' }] }

test('a ticket tells its drivers and times on Vietnam’s clocks', () => {
  const { itineraries, warnings } = BusTicket.read(ticket)
  expect(itineraries[0]?.driverPhones).toEqual(['0901', '0902'])
  // 23:30 at +07:00 is 16:30 in UTC.
  expect(itineraries[0]?.arrivalDate).toEqual(DateTime.utc(2024, 6, 5, 16, 30).toLocal())
  // The ticket was sent without warnings; a missing list is read as an empty one.
  expect(warnings).toEqual([])
})

test.each([
  ['a number for a name', { itineraries: [{ ...trip, companyName: 7 }] }],
  ['a date that is none', { itineraries: [{ ...trip, departureDate: 'mai' }] }],
  ['a duration in fractions', { itineraries: [{ ...trip, duration: 420.5 }] }],
  ['no list of policies', { policies: {} }],
])('%s doesn’t keep the passenger from the ticket', (_, odd) => {
  // Only the named fields are compared, so what becomes of the odd value itself is left open.
  expect(BusTicket.read({ ...ticket, ...odd })).toMatchObject({
    ticketCode: 'VT77',
    itineraries: [{ departureCityName: 'Hồ Chí Minh', duration: 420 }],
  })
})

test('flowers keep their times as texts where the lottery needs dates', () => {
  // One input for both records: its `createdAt` is no date, which the flowers' record keeps as
  // text and the lottery's rejects.
  const sent = { createdAt: '5 tháng 6', subPaymentType: { a: 1 } }
  expect(FlowerPayment.write(FlowerPayment.read(sent))).toMatchObject(sent)
  expect(() => LotteryPayment.read(sent)).toThrow('createdAt')
  expect(() => CoursePayment.read({ totalAmount: '12000' })).toThrow('totalAmount')
  // Missing fields are written as null, not left out, and in the order of the record.
  expect(writeJson(CoursePayment.write({}))).toBe(
    '{"id":null,"totalAmount":null,"promoRate":null,"orderStatus":null,"paymentStatus":null,"totalNETAmount":null}',
  )
})
