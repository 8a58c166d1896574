import { CalendarDay } from '@/platform/format/calendar-day'
import { Category } from '@/utilities/base/catalogue/category'
import { TrainStation } from '@/utilities/train/railway'
import { Seat } from '@/utilities/train/seat'
import { Train, Wagon } from '@/utilities/train/train'
import type { TrainLeg, TrainOrder, TrainSearch } from '@/utilities/train/train-order'

const station = (code: string, name: string) => TrainStation.make({ code, name })

/** From Hà Nội to Đà Nẵng and back four days later, for three. */
export const roundTrip: TrainSearch = {
  category: Category.make({ id: 'train', checkoutVersion: 'v3' }),
  from: station('HNO', 'Hà Nội'),
  to: station('DNA', 'Đà Nẵng'),
  departure: CalendarDay.today().plus(2),
  return: CalendarDay.today().plus(6),
  passengers: 3,
}

/** The same trip with its seats held until then: 12, 4 and 5 of the wagons 2, 10 and 2, each way. */
export const heldTrip = (heldUntil: number): TrainOrder => ({
  search: roundTrip,
  departure: leg('SE5', 'DI-1', 100),
  return: leg('SE4', 'VE-1', 200),
  heldUntil,
})

/** The tickets have the seats' numbers, from a hundred on. */
function leg(code: string, bookingCode: string, hundred: number): TrainLeg {
  const seat = (wagon: string, number: number) => ({
    wagon: Wagon.make({ id: Number(wagon), name: wagon }),
    seat: Seat.make({ number, ticketId: hundred + number, price: 412, insurance: 1 }),
    description: 'Ngồi mềm điều hòa',
  })
  return {
    train: Train.make({ id: hundred, code }),
    bookingCode,
    seats: [seat('2', 12), seat('10', 4), seat('2', 5)],
  }
}
