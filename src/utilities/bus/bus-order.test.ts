/*
 * Takes a seat map in the service's own form through reading, the sums of an order and the rows of
 * its fees, so that a slip in any of these steps shows in the amounts.
 */
import { expect, test } from 'vitest'
import { ProductFee } from '@/common/payment/fees'
import { CalendarDay } from '@/platform/format/calendar-day'
import { type BusOrder, busAmounts, feeRows } from './bus-order'
import { SeatMap } from './seat-map'

test('fares, surcharges and fees of an order with two seats', () => {
  const { decks, pickupPoints, dropOffTransfers, serviceFee } = SeatMap.read({
    coach_seat_template: [{ seats: [[{ seat_code: 'A1', fare: 150_000 }, null, { fare: 200_000 }]] }],
    pickup_points: [{ id: 1, surcharge: 20_000, surcharge_type: 2, real_time: '07:30 05-03-2027' }],
    transfer_points_at_arrive: [{ id: 1, surcharge: 30_000, surcharge_type: 1, unfixed_point: 0 }],
    service_fee: 10_000,
    total_seats: { nobody: 'reads this' },
  })
  const [pickup, dropOff] = [pickupPoints[0], dropOffTransfers[0]]
  if (!pickup || !dropOff) throw new Error('A point is missing')
  // The pickup point comes without `unfixed_point` and needs an address; the drop-off comes with 0
  // and needs none.
  expect([pickup.needsAddress, dropOff.needsAddress, dropOff.isTransfer]).toEqual([true, false, true])
  expect(pickup.time?.format('HH:mm')).toBe('07:30')

  // The filter drops the gap in the row, which has no fare, and leaves two seats.
  const order: BusOrder = {
    category: {},
    from: {},
    to: {},
    day: new CalendarDay(2027, 3, 5),
    seats: (decks[0]?.rows[0] ?? []).filter(({ fare }) => fare),
    serviceFee,
    pickup: { point: pickup },
    dropOff: { point: dropOff },
  }
  // Type 2 is charged online: 2 x 20.000 + 10.000 = 50.000 beside the fares. Type 1 is paid on
  // board, so its 2 x 30.000 stay out of the total.
  expect(busAmounts(order)).toMatchObject({
    fares: 350_000,
    pickupFee: 40_000,
    dropOffFee: 0,
    supplierFee: 50_000,
    total: 400_000,
    uncharged: 60_000,
  })
  // Spread into an array to check the order of the rows too. The drop-off's fee is 0 and gets no
  // row, while the payment's own row stays even when free.
  expect([...feeRows(order, ProductFee.read({ spFee: 0 }))]).toEqual([
    ['Phí dịch vụ của nhà xe', '10.000đ'],
    ['Phụ thu đón khách (2x20.000đ)', '40.000đ'],
    ['Phí giao dịch', 'Miễn phí'],
  ])
})
