/*
 * Checks what passengerAmount takes off and adds up for a passenger with one way. Each row sets a
 * type, a price and perhaps an offer, and every seat carries an insurance of 1.
 */
import { heldTrip } from 'sandbox/testing/train-trip'
import { expect, test } from 'vitest'
import { PassengerType } from './railway'
import { Seat } from './seat'
import { SeatPromotion } from './seat-promotion'
import { passengerAmount } from './train-amounts'
import type { TrainPassenger } from './train-order'

const [taken] = heldTrip(0).departure.seats

// The child pays 75 of 100: 287 × 25 = 7175 hundredths, so 71 with 75 left over, which is above
// 51, makes 72, and 287 - 72 + 1 = 216.
test.each([
  { case: 'the full fare', type: {}, price: 350, typeDiscount: 0, total: 351 },
  { case: 'a child', type: { TyLe: 75 }, price: 287, typeDiscount: 72, total: 216 },
  { case: 'a fraction of 0.51', type: { TyLe: 99 }, price: 1651, typeDiscount: 16, total: 1636 },
  { case: 'a fraction of 0.52', type: { TyLe: 99 }, price: 1652, typeDiscount: 17, total: 1636 },
  {
    case: 'an offer',
    type: { TyLe: 75 },
    price: 287,
    fare: { GiamGiaPT: 70, GiamGiaTG: 50, TienThu: 168 },
    typeDiscount: 70,
    total: 168,
  },
])('a passenger pays for $case', ({ type, price, fare, typeDiscount, total }) => {
  const passenger = {
    type: PassengerType.read(type),
    departure: {
      ...taken,
      seat: Seat.make({ price, insurance: 1 }),
      promotion: fare && SeatPromotion.read({ CalcKhuyenMai: fare }),
    },
  } as TrainPassenger
  // With the offer the total stays 168, without the insurance of 1 on top, as a collected amount
  // is taken as it is.
  expect(passengerAmount(passenger)).toMatchObject({ typeDiscount, total })
})
