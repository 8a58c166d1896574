import { Cubit } from '@/platform/state/cubit'
import type { PassengerType } from '../railway'
import type { TakenSeat } from '../seat'
import type { SeatPromotion } from '../seat-promotion'
import type {
  FilledTrainOrder,
  PassengerSeat,
  TrainContact,
  TrainLeg,
  TrainOrder,
  TrainPassenger,
  TrainSearch,
} from '../train-order'
import { fetchPromotions, type Way } from './promotions-api'
import { asksFor, isChild } from './type-rules'

export type PassengerTexts = Pick<TrainPassenger, 'name' | 'idNumber' | 'birthday' | 'phone' | 'email'>

interface PassengerFormsState {
  passengers: readonly TrainPassenger[]
  /** Who books, when none of the passengers does. */
  contact: TrainContact
  /** Offers for the seats are on their way. */
  isFinding: boolean
}

/** What is typed about those who travel on held seats. */
export class PassengerForms extends Cubit<PassengerFormsState> {
  readonly order: TrainOrder
  /** The held seats, as they are offered for a swap. */
  readonly seats: { readonly [way in Way]: readonly TakenSeat[] }

  constructor(order: TrainOrder, contact: TrainContact = nobody) {
    const seats = { departure: inOrder(order.departure.seats), return: inOrder(order.return?.seats ?? []) }
    super({
      passengers: seats.departure.map((seat, place) => ({
        ...nothingTyped,
        isContact: false,
        departure: seat,
        return: seats.return[place],
      })),
      contact,
      isFinding: false,
    })
    this.order = order
    this.seats = seats
  }

  type(place: number, texts: Partial<PassengerTexts>): void {
    this.#change(place, (passenger) => ({ ...passenger, ...texts }))
  }

  typeContact(texts: Partial<TrainContact>): void {
    this.update(({ contact, ...state }) => ({ ...state, contact: { ...contact, ...texts } }))
  }

  /** Another type begins with an empty form. */
  async chooseType(place: number, type: PassengerType): Promise<void> {
    const last = this.state.passengers[place]?.type
    if (!last || last.code !== type.code) {
      this.#change(place, (passenger) => ({
        ...passenger,
        ...nothingTyped,
        type,
        isContact: passenger.isContact && !isChild(type),
        departure: withoutOffers(passenger.departure),
        return: passenger.return && withoutOffers(passenger.return),
      }))
    }
    await this.findPromotions()
  }

  /** The passenger who has the seat gets this one's. */
  async chooseSeat(place: number, way: Way, { seat }: TakenSeat): Promise<void> {
    const { passengers } = this.state
    const holder = passengers.findIndex((passenger) => passenger[way]?.seat === seat)
    const [own, wanted] = [passengers[place]?.[way], passengers[holder]?.[way]]
    if (!own || !wanted || holder === place) return
    this.#change(place, (passenger) => ({ ...passenger, [way]: withoutOffers(wanted) }))
    this.#change(holder, (passenger) => ({ ...passenger, [way]: withoutOffers(own) }))
    await this.findPromotions()
  }

  choosePromotion(place: number, way: Way, promotion: SeatPromotion | undefined): void {
    this.#change(place, (passenger) => {
      const seat = passenger[way]
      return seat ? { ...passenger, [way]: { ...seat, promotion } } : passenger
    })
  }

  /** One passenger at most books the trip. */
  setContact(place: number, isContact: boolean): void {
    this.update(({ passengers, ...state }) => ({
      ...state,
      passengers: passengers.map((passenger, other) => ({
        ...passenger,
        isContact: other === place ? isContact : passenger.isContact && !isContact,
      })),
    }))
  }

  /** Asks for the offers that aren't known, one after the other, until a request fails. */
  async findPromotions(): Promise<void> {
    this.update((state) => ({ ...state, isFinding: true }))
    let next = this.#seatWithoutOffers()
    while (next && (await this.#findPromotionsOn(next))) next = this.#seatWithoutOffers()
    this.update((state) => ({ ...state, isFinding: false }))
  }

  async #findPromotionsOn({ passenger, way, seat, leg }: SeatWithoutOffers): Promise<boolean> {
    const answer = await fetchPromotions(leg, passenger, way)
    if (!answer.ok) return false
    // They are for this passenger's type on this seat, and for nobody else.
    this.update(({ passengers, ...state }) => ({
      ...state,
      passengers: passengers.map((other) =>
        other[way] === seat ? { ...other, [way]: { ...seat, promotions: answer.value } } : other,
      ),
    }))
    return true
  }

  #seatWithoutOffers(): SeatWithoutOffers | undefined {
    for (const passenger of this.state.passengers) {
      for (const way of ['departure', 'return'] as const) {
        const [seat, leg] = [passenger[way], this.order[way]]
        if (passenger.type && seat && leg && !seat.promotions) return { passenger, way, seat, leg }
      }
    }
    return undefined
  }

  /** The order with all that was typed. */
  get filledOrder(): FilledTrainOrder {
    const { passengers, contact } = this.state
    const booker = passengers.find(({ isContact }) => isContact)
    return {
      ...this.order,
      passengers: passengers.map((passenger) => {
        const { idNumber, birthday } = asksFor(passenger.type)
        return {
          ...passenger,
          idNumber: idNumber ? passenger.idNumber : '',
          birthday: birthday ? passenger.birthday : '',
        }
      }),
      contact: booker
        ? { name: booker.name, idNumber: booker.idNumber, phone: booker.phone, email: booker.email }
        : contact,
    }
  }

  #change(place: number, change: (passenger: TrainPassenger) => TrainPassenger): void {
    this.update(({ passengers, ...state }) => ({
      ...state,
      passengers: passengers.map((passenger, other) => (other === place ? change(passenger) : passenger)),
    }))
  }
}

interface SeatWithoutOffers {
  passenger: TrainPassenger
  way: Way
  seat: PassengerSeat
  leg: TrainLeg
}

/**
 * What was typed for an order is there again when the buyer comes back to it; who books also when they come with other
 * trains or seats.
 */
export function formsOf(order: TrainOrder): PassengerForms {
  const forms = started.get(order) ?? new PassengerForms(order, last.get(order.search)?.filledOrder.contact)
  started.set(order, forms)
  last.set(order.search, forms)
  return forms
}

const started = new WeakMap<TrainOrder, PassengerForms>()
const last = new WeakMap<TrainSearch, PassengerForms>()

const nobody: TrainContact = { name: '', idNumber: '', phone: '', email: '' }

const nothingTyped: PassengerTexts = { name: '', idNumber: '', birthday: '', phone: '', email: '' }

/** A promotion is signed for one passenger's type on one seat. */
const withoutOffers = ({ wagon, seat, description }: PassengerSeat): PassengerSeat => ({
  wagon,
  seat,
  description,
})

/** By wagon, compared as text, and by number. */
const inOrder = (seats: readonly TakenSeat[]): readonly TakenSeat[] =>
  seats.toSorted(
    (one, other) =>
      compareTexts(one.wagon.name, other.wagon.name) || (one.seat.number ?? 0) - (other.seat.number ?? 0),
  )

function compareTexts(one = '', other = ''): number {
  if (one === other) return 0
  return one < other ? -1 : 1
}
