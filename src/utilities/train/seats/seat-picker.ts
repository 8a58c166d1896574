import { Cubit } from '@/platform/state/cubit'
import type { Railway } from '../railway'
import { type Seat, seatStatus, type TakenSeat } from '../seat'
import { mayBeBought } from '../sent-orders'
import { trackSeat, trackSeats } from '../track-trains'
import type { Wagon } from '../train'
import {
  type ChosenTrain,
  holdTime,
  isHeld,
  type TrainLeg,
  type TrainOrder,
  type TrainTrip,
} from '../train-order'
import { fetchSeats, getRailway, holdSeats, releaseSeats } from '../trains-api'
import { offeredWagons } from './seat-groups'

interface SeatPickerState {
  /** The railway's lists are on their way, or seats are being given back. */
  isLoading: boolean
  /** Until the answer comes nothing can be chosen. */
  isHolding: boolean
  railway?: Railway | undefined
  /** The way there, once its seats are held: then those of the way back are chosen. */
  departure?: TrainLeg | undefined
  heldUntil?: number | undefined
  /** The one on show. */
  wagon: Wagon | undefined
  /** From 0. */
  deck: number
  /** Only wagons with seats of this group are offered. */
  group?: string | undefined
  /** By the wagons' ids. */
  seats: ReadonlyMap<number | undefined, WagonSeats>
  /** Wagon by wagon, and in each in the order of choosing. */
  chosen: readonly TakenSeat[]
}

/** By their numbers. */
type WagonSeats = ReadonlyMap<number | undefined, Seat> | 'loading' | 'failed'

/** What came of holding the chosen seats; nothing when the next way's are to be chosen. */
export type Held = { order: TrainOrder } | { message: string } | undefined

/**
 * The seats of a trip while they are chosen, first those of the way there. Each way's are held as soon as the buyer goes
 * on, and given back when they return.
 */
export class SeatPicker extends Cubit<SeatPickerState> {
  readonly trip: TrainTrip
  /** Another one for each time that a way is begun: what comes for an earlier one is late. */
  #visit = 0
  /** What has come of the choice, until the buyer is back from it. */
  #order: TrainOrder | undefined

  constructor(trip: TrainTrip) {
    super({ isLoading: true, isHolding: false, ...begin(trip.departure) })
    this.trip = trip
  }

  /** The way whose seats are being chosen. */
  get way(): ChosenTrain {
    return this.#wayAfter(this.state.departure)
  }

  #wayAfter(held: TrainLeg | undefined): ChosenTrain {
    const { departure, return: wayBack } = this.trip
    return (held && wayBack) || departure
  }

  async load(): Promise<void> {
    const railway = await getRailway()
    // Without it seats have no descriptions and no groups, but can be bought.
    if (railway.ok) this.#change({ railway: railway.value })
    this.#begin({})
  }

  showWagon(wagon: Wagon): void {
    this.#change({ wagon, deck: 0 })
    if (!isKnown(this.state.seats.get(wagon.id))) void this.#loadSeats(wagon)
  }

  showDeck(deck: number): void {
    this.#change({ deck })
  }

  showGroup(group: string | undefined): void {
    this.#change({ group })
    const [first] = offeredWagons(this.way, this.state)
    if (first) this.showWagon(first)
  }

  /** Chooses a seat of the wagon on show, or gives it up. Answers why it can't be had. */
  choose(seat: Seat): string | undefined {
    const { wagon, chosen, railway, isHolding } = this.state
    if (isHolding || !wagon) return undefined
    const isSame = (taken: TakenSeat) => taken.wagon.id === wagon.id && taken.seat.number === seat.number
    if (chosen.some(isSame)) {
      this.#change({ chosen: chosen.filter((taken) => !isSame(taken)) })
      return undefined
    }
    if (seat.status !== seatStatus.free) return undefined
    if (chosen.length >= this.trip.search.passengers) return 'Bạn đã chọn đủ số chỗ'
    const description = railway?.seatTypes.find(({ code }) => code === seat.type)?.description ?? ''
    const last = chosen.findLastIndex((taken) => taken.wagon.id === wagon.id)
    this.#change({
      chosen: chosen.toSpliced(last < 0 ? chosen.length : last + 1, 0, { wagon, seat, description }),
    })
    return undefined
  }

  async hold(): Promise<Held> {
    const { chosen, departure, heldUntil = Date.now() + holdTime, isHolding, isLoading } = this.state
    if (isHolding || isLoading || !isHeld({ heldUntil })) return undefined
    if (chosen.length === 0) return { message: 'Bạn chưa chọn ghế' }
    if (chosen.length < this.trip.search.passengers) return { message: 'Bạn chưa chọn đủ số lượng ghế' }

    const { way } = this
    const visit = this.#visit
    trackSeat(chosen[0])
    this.#change({ isHolding: true })
    const answer = await holdSeats(way, chosen, !departure)
    const isLate = () => this.isDisposed || visit !== this.#visit || !isHeld({ heldUntil })
    if (isLate() || !answer.ok) {
      const refused = answer.ok ? [] : answer.failure.ticketIds
      const left = chosen.filter(
        ({ seat }) => seat.ticketId === undefined || !refused.includes(seat.ticketId),
      )
      // Some may be held though the others aren't, or though no answer came.
      if (left.length > 0) await releaseSeats(way, left)
      if (isLate() || answer.ok) return undefined
      // What was asked before shows them as they were.
      this.#visit++
      this.#change({ isHolding: false, chosen: left, seats: new Map() })
      if (this.state.wagon) void this.#loadSeats(this.state.wagon)
      return { message: answer.failure.message || 'Đã có lỗi xảy ra. Bạn vui lòng thử lại!' }
    }

    const leg = { ...way, seats: chosen }
    if (departure) return this.#finish({ ...this.trip, departure, return: leg, heldUntil })
    const held = { departure: leg, heldUntil: Date.now() + holdTime }
    if (this.trip.return) {
      this.#begin(held)
      return undefined
    }
    return this.#finish({ ...this.trip, ...held, return: undefined })
  }

  #finish(order: TrainOrder): Held {
    this.#order = order
    this.#change({ isHolding: false })
    return { order }
  }

  /** The buyer is back from an order: its last way is chosen anew. */
  async reopen(order: TrainOrder): Promise<void> {
    this.#order = undefined
    // Given back, bought seats would be lost; their trip begins anew.
    if (mayBeBought(order)) return this.#begin({})
    const { departure, return: wayBack, heldUntil } = order
    await this.#giveBack(wayBack ?? departure, wayBack ? { departure, heldUntil } : {})
  }

  /** From the way back to the way there. Answers false when there is no way before this one. */
  goBack(): boolean {
    const { departure } = this.state
    if (!departure) return false
    void this.#giveBack(departure, {})
    return true
  }

  /** The app may close all pages at once: nobody is left then to buy what is held. */
  override dispose(): void {
    super.dispose()
    const { departure, heldUntil = 0 } = this.#order ?? this.state
    if (!departure || !isHeld({ heldUntil }) || mayBeBought({ departure })) return
    for (const leg of [this.#order?.return, departure]) if (leg) void releaseSeats(leg, leg.seats)
  }

  async #giveBack(leg: TrainLeg, before: Before): Promise<void> {
    const visit = ++this.#visit
    this.#change({ isLoading: true, isHolding: false, departure: undefined, heldUntil: undefined, ...before })
    await releaseSeats(leg, leg.seats)
    // The railway gives them up by itself, should it not have heard.
    if (visit === this.#visit) this.#begin(before)
  }

  #begin(before: Before): void {
    this.#visit++
    this.#change({
      ...begin(this.#wayAfter(before.departure)),
      isLoading: false,
      isHolding: false,
      departure: undefined,
      heldUntil: undefined,
      ...before,
    })
    if (this.state.wagon) void this.#loadSeats(this.state.wagon)
  }

  async #loadSeats(wagon: Wagon): Promise<void> {
    const visit = this.#visit
    const { way } = this
    const keep = (seats: WagonSeats) =>
      this.#change({ seats: new Map(this.state.seats).set(wagon.id, seats) })
    keep('loading')
    const answer = await fetchSeats(way, wagon)
    if (this.isDisposed || visit !== this.#visit) return
    keep(answer.ok ? byNumber(answer.value) : 'failed')
    if (answer.ok) trackSeats(this.trip, way.train, wagon, answer.value)
  }

  #change(change: Partial<SeatPickerState>): void {
    this.update((state) => ({ ...state, ...change }))
  }
}

/** What is held before the way that is begun. */
type Before = Pick<SeatPickerState, 'departure' | 'heldUntil'>

const begin = ({ train }: ChosenTrain) => ({
  wagon: train.wagons[0],
  deck: 0,
  group: undefined,
  seats: new Map(),
  chosen: [],
})

const isKnown = (seats: WagonSeats | undefined) => seats !== undefined && seats !== 'failed'

function byNumber(seats: readonly Seat[]): ReadonlyMap<number | undefined, Seat> {
  const known = new Map<number | undefined, Seat>()
  for (const seat of seats) {
    // One without a price isn't for sale.
    const status = seat.price > 0 ? seat.status : seatStatus.sold
    if (!known.has(seat.number)) known.set(seat.number, { ...seat, status })
  }
  return known
}
