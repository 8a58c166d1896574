import { normalizePrice } from '@/platform/format/money'
import type { PassengerSeat, TrainPassenger } from './train-order'

/** What a passenger pays for all ways, in thousands of đồng. */
export interface PassengerAmount {
  /** What the passenger's type takes off. */
  typeDiscount: number
  insurance: number
  total: number
}

export function passengerAmount({ type, departure, return: wayBack }: TrainPassenger): PassengerAmount {
  const seats = wayBack ? [departure, wayBack] : [departure]
  const prices = seats.map((seat) => priceOf(seat, type?.share ?? 100))
  return {
    typeDiscount: sum(prices.map(({ typeDiscount }) => typeDiscount)),
    insurance: sum(seats.map(({ seat }) => seat.insurance ?? 0)),
    total: sum(prices.map(({ total }) => total)),
  }
}

/** What all passengers pay before the fee, in đồng. */
export const trainTotal = (passengers: readonly TrainPassenger[]): number =>
  normalizePrice(sum(passengers.map((passenger) => passengerAmount(passenger).total)))

/** The same without the insurances, as the trackers want it. */
export const fareOf = (passengers: readonly TrainPassenger[]): number =>
  normalizePrice(
    sum(
      passengers.map((passenger) => {
        const { total, insurance } = passengerAmount(passenger)
        return total - insurance
      }),
    ),
  )

function priceOf({ seat, promotion }: PassengerSeat, share: number) {
  // The railway has worked out what an offer comes to, the passenger's type included.
  const { collected, typeDiscount = 0 } = promotion?.fare ?? {}
  if (collected !== undefined) return { typeDiscount, total: collected }
  // It rounds up only above 0.51, which fractions of a number can't tell.
  const hundredths = seat.price * (100 - share)
  const discount = Math.floor(hundredths / 100) + (hundredths % 100 > 51 ? 1 : 0)
  return { typeDiscount: discount, total: seat.price - discount + (seat.insurance ?? 0) }
}

const sum = (amounts: readonly number[]) => amounts.reduce((total, amount) => total + amount, 0)
