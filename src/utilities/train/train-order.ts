import type { CalendarDay } from '@/platform/format/calendar-day'
import type { Category } from '../base/catalogue/category'
import type { Hold } from '../base/frame/hold-clock'
import type { PassengerType, TrainStation } from './railway'
import type { TakenSeat } from './seat'
import type { SeatPromotion } from './seat-promotion'
import type { Train } from './train'

/*
 * An order on its way from the search to its payment. It never changes: every page hands the next one a copy with what
 * the buyer has chosen on it, so that going back finds the page's own order as it was.
 */

export interface TrainSearch {
  category: Category
  from: TrainStation
  to: TrainStation
  departure: CalendarDay
  /** Nothing for one way. */
  return?: CalendarDay | undefined
  passengers: number
}

/** One way of a trip, with the code under which its own search was booked. */
export interface ChosenTrain {
  train: Train
  bookingCode: string | undefined
}

/** The trains are chosen, their seats not yet. */
export interface TrainTrip {
  search: TrainSearch
  departure: ChosenTrain
  /** There for round trips only. */
  return?: ChosenTrain | undefined
}

export interface TrainLeg extends ChosenTrain {
  /** One for each passenger, in the order in which they were chosen. */
  seats: readonly TakenSeat[]
}

/** A trip whose seats are held. */
export interface TrainOrder extends TrainTrip {
  departure: TrainLeg
  return?: TrainLeg | undefined
  /** When the seats are given up, in milliseconds since 1970. */
  heldUntil: number
}

/** An order with all who travel. */
export interface FilledTrainOrder extends TrainOrder {
  passengers: readonly TrainPassenger[]
  /** Who books. */
  contact: TrainContact
}

export interface TrainPassenger {
  type?: PassengerType | undefined
  name: string
  idNumber: string
  /** As it was typed. */
  birthday: string
  /** This passenger books; only theirs are the phone and the e-mail. */
  isContact: boolean
  phone: string
  email: string
  departure: PassengerSeat
  return?: PassengerSeat | undefined
}

export interface PassengerSeat extends TakenSeat {
  /** What is offered to this passenger on this seat; another passenger or seat has other offers. */
  promotions?: readonly SeatPromotion[] | undefined
  /** The one that they chose. */
  promotion?: SeatPromotion | undefined
}

export interface TrainContact {
  name: string
  idNumber: string
  phone: string
  email: string
}

export const holdTime = 10 * 60_000

/** Whether the seats of an order are still the buyer's. Ask before each next step. */
export const isHeld = ({ heldUntil }: Pick<TrainOrder, 'heldUntil'>) => Date.now() < heldUntil

export const holdOf = ({ heldUntil }: Pick<TrainOrder, 'heldUntil'>): Hold => ({
  until: heldUntil,
  endMessage: 'Thời gian đặt chỗ đã hết. Vui lòng thực hiện trong thời hạn 10 phút.',
  label: 'Đặt vé lại',
  to: 'tien-ich/ve-tau',
})
