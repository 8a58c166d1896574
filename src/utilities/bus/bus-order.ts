import type { ProductFee } from '@/common/payment/fees'
import type { CalendarDay } from '@/platform/format/calendar-day'
import { formatCurrencyD } from '@/platform/format/money'
import type { Category } from '../base/catalogue/category'
import type { PassengerInfo } from '../base/passengers/passenger-info'
import type { BusStation } from './bus-station'
import type { BusTrip } from './bus-trip'
import { type BusPoint, type CoachSeat, surcharged } from './seat-map'

/**
 * An order on its way from the search to its payment. It never changes: every page hands the next one a copy with what
 * the buyer has chosen on it, so that going back finds the page's own order as it was.
 */
export interface BusOrder {
  category: Category
  from: BusStation
  to: BusStation
  day: CalendarDay
  trip?: BusTrip | undefined
  /** In the order in which they were chosen. */
  seats?: readonly CoachSeat[]
  /** The operator's fee for the whole order, in đồng. */
  serviceFee?: number
  pickup?: ChosenPoint | undefined
  dropOff?: ChosenPoint | undefined
  contact?: PassengerInfo | undefined
}

/** An order whose trip is chosen. */
export type TripOrder = BusOrder & { trip: BusTrip }

/** Where the buyer boards or leaves, with the address that they typed for a point that needs one. */
export interface ChosenPoint {
  point: BusPoint
  address?: string | undefined
}

export const addressOf = ({ point, address }: ChosenPoint) => address?.trim() || point.name

/** All in đồng. */
export function busAmounts({ seats = [], serviceFee = 0, pickup, dropOff }: BusOrder) {
  const surcharge = (chosen: ChosenPoint | undefined, type: number) =>
    chosen?.point.surchargeType === type ? chosen.point.surcharge * seats.length : 0
  const fares = seats.reduce((total, { fare = 0 }) => total + fare, 0)
  const [pickupFee, dropOffFee] = [
    surcharge(pickup, surcharged.online),
    surcharge(dropOff, surcharged.online),
  ]
  const supplierFee = pickupFee + dropOffFee + serviceFee
  const unchargedPickup = surcharge(pickup, surcharged.onBoard)
  const unchargedDropOff = surcharge(dropOff, surcharged.onBoard)
  return {
    fares,
    pickupFee,
    dropOffFee,
    serviceFee,
    /** All that the operator is paid beside the fares. */
    supplierFee,
    /** Before the fee of the payment. */
    total: fares + supplierFee,
    /** What the buyer pays on board. */
    unchargedPickup,
    unchargedDropOff,
    uncharged: unchargedPickup + unchargedDropOff,
  }
}

/** The fees as the buyer reads them, once the payment's own is known. */
export function feeRows(
  order: BusOrder,
  { spFee = 0 }: Pick<ProductFee, 'spFee'>,
): ReadonlyMap<string, string> {
  const { serviceFee, pickupFee, dropOffFee } = busAmounts(order)
  const perSeat = (chosen: ChosenPoint | undefined) =>
    `(${order.seats?.length}x${formatCurrencyD(chosen?.point.surcharge)})`
  const rows: [string, number][] = [
    ['Phí dịch vụ của nhà xe', serviceFee],
    [`Phụ thu đón khách ${perSeat(order.pickup)}`, pickupFee],
    [`Phụ thu trả khách ${perSeat(order.dropOff)}`, dropOffFee],
  ]
  return new Map([
    ...rows.filter(([, fee]) => fee > 0).map(([label, fee]) => [label, formatCurrencyD(fee)] as const),
    ['Phí giao dịch', spFee > 0 ? formatCurrencyD(spFee) : 'Miễn phí'],
  ])
}
