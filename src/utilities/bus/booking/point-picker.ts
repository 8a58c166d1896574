import { Cubit } from '@/platform/state/cubit'
import type { ChosenPoint, TripOrder } from '../bus-order'
import type { BusPoint, SeatMap } from '../seat-map'

/** One end of the trip. */
export type End = 'pickup' | 'dropOff'

export const endNames: Record<End, string> = { pickup: 'Điểm đón', dropOff: 'Điểm trả' }

interface PointPickerState {
  /** The one on show. */
  end: End
  chosen: Partial<Record<End, ChosenPoint>>
  /** What is missing, until something changes. */
  warning?: string
}

/** Addresses belong to their points: they are there again when the buyer returns to one. */
const typedAddresses = new WeakMap<BusPoint, string>()

/** Where the buyer boards and leaves, while it is chosen. */
export class PointPicker extends Cubit<PointPickerState> {
  readonly #map: SeatMap
  readonly #order: TripOrder

  constructor(order: TripOrder, map: SeatMap) {
    super({ end: 'pickup', chosen: {} })
    this.#order = order
    this.#map = map
  }

  /** The points for as many passengers as there are: the coach's own, and those of its shuttles. */
  offered(end: End): { stops: readonly BusPoint[]; transfers: readonly BusPoint[] } {
    const { pickupPoints, pickupTransfers, dropOffPoints, dropOffTransfers } = this.#map
    const seats = this.#order.seats?.length ?? 0
    const forAll = (points: readonly BusPoint[]) => points.filter(({ minSeats }) => minSeats <= seats)
    return end === 'pickup'
      ? { stops: forAll(pickupPoints), transfers: forAll(pickupTransfers) }
      : { stops: forAll(dropOffPoints), transfers: forAll(dropOffTransfers) }
  }

  /** With the points that are chosen. */
  get order(): TripOrder {
    const { pickup, dropOff } = this.state.chosen
    return { ...this.#order, pickup, dropOff }
  }

  /** Whether nothing is missing. */
  get isComplete(): boolean {
    return !this.#missing('pickup') && !this.#missing('dropOff')
  }

  show(end: End): void {
    this.update(({ chosen }) => ({ end, chosen }))
  }

  choose(point: BusPoint): void {
    if (this.state.chosen[this.state.end]?.point !== point) this.#take(point)
  }

  /** Takes the address for the chosen point. */
  type(address: string): void {
    const { end, chosen } = this.state
    const { point } = chosen[end] ?? {}
    if (!point) return
    typedAddresses.set(point, address)
    this.#take(point)
  }

  #take(point: BusPoint): void {
    const address = point.needsAddress ? typedAddresses.get(point) : undefined
    this.update(({ end, chosen }) => ({ end, chosen: { ...chosen, [end]: { point, address } } }))
  }

  /** Whether the buyer can go on; else it shows what is missing. */
  confirm(): boolean {
    const { end } = this.state
    const warning = (end === 'dropOff' && this.#warning('dropOff')) || this.#warning('pickup')
    if (warning) this.update((state) => ({ ...state, warning }))
    else if (this.#missing('dropOff')) this.show('dropOff')
    return this.isComplete
  }

  #warning(end: End): string | undefined {
    const missing = this.#missing(end)
    return missing && `Vui lòng ${missing} ${endNames[end]} để tiếp tục mua vé.`
  }

  #missing(end: End): 'chọn' | 'nhập địa chỉ' | undefined {
    const chosen = this.state.chosen[end]
    if (chosen) return chosen.point.needsAddress && !chosen.address?.trim() ? 'nhập địa chỉ' : undefined
    const { stops, transfers } = this.offered(end)
    // The operator then tells the passengers itself.
    return stops.length + transfers.length > 0 ? 'chọn' : undefined
  }
}
