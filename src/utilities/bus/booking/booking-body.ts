/*
 * Builds the JSON that books a bus trip out of a TripOrder and the choice made at checkout. Both
 * ends of the trip go through pointBody, which writes the same four facts under names that differ
 * for a stop and a transfer. Surcharges part ways by where they are paid: bookingBody sends those
 * due on board, and supplierFees gives those paid online.
 */
import { extrasInfo } from '@/common/payment/payment-body'
import { hoursAndMinutes } from '@/platform/format/time-texts'
import type { JsonObject } from '@/platform/json/json-object'
import type { Choice } from '../../base/frame/checkout'
import { addressOf, busAmounts, type ChosenPoint, type TripOrder } from '../bus-order'
import { surcharged } from '../seat-map'

/** An order as the bus service takes it. */
export function bookingBody(order: TripOrder, { quote, code }: Choice): JsonObject {
  const { trip, seats = [], pickup, dropOff, contact } = order
  const { schedule, detail } = trip.route
  const { uncharged, unchargedPickup, unchargedDropOff } = busAmounts(order)
  // The parts spread with && add no key at all when they don't apply, for instance an empty note.
  // An ID number is different: if the trip needs one and the contact has none, it is sent as null.
  return {
    tripCode: schedule.tripCode,
    unchoosable: schedule.mayChangeSeats,
    customerPhone: contact?.phone,
    customerLastName: contact?.lastName,
    customerFirstName: contact?.nameAndSubName,
    customerEmail: contact?.email,
    contactPassengerIndex: contact?.contactPassengerIndex,
    seats: seats.map(({ id }) => id),
    totalMarkup: quote?.totalMarkup,
    feeHash: quote?.feeHash,
    source: 'zorvo-buyer-android-app',
    ...pointBody(pickup, unchargedPickup, {
      stop: ['pickupId', 'pickup', 'pickupTime', 'pickupUnchargedFee'],
      transfer: ['transferId', 'transfer', 'transferTime', 'transferUnchargedFee'],
    }),
    ...pointBody(dropOff, unchargedDropOff, {
      stop: ['dropOffPointId', 'dropOffInfo', 'dropOffPointTime', 'dropOffUnchargedFee'],
      transfer: [
        'arriveTransferId',
        'dropOffTransferInfo',
        'arriveTransferTime',
        'arriveTransferUnchargedFee',
      ],
    }),
    isPickupUserAddress: pickup?.point.needsAddress ?? false,
    isDropOffUserAddress: dropOff?.point.needsAddress ?? false,
    ...(trip.needsIdNumber && { customerIdNumber: contact?.idNumber ?? null }),
    ...(contact?.note && { note: contact.note }),
    ...(uncharged > 0 && { unchargedFee: uncharged }),
    ...(detail && { routeDetail: detail }),
    ...extrasInfo(code?.couponCode),
  }
}

/** The names of a point's id, address, time and fee on board. */
type Names = readonly [string, string, string, string]

function pointBody(
  chosen: ChosenPoint | undefined,
  uncharged: number,
  names: { stop: Names; transfer: Names },
): JsonObject {
  // Without a chosen point the names of a stop are used, with null for id and address. An order
  // with no drop-off thus still sends dropOffPointId and dropOffInfo, but a fee only when it is
  // above 0.
  const [id, address, time, fee] = chosen?.point.isTransfer ? names.transfer : names.stop
  return {
    [id]: chosen?.point.id ?? null,
    [address]: chosen ? addressOf(chosen) : null,
    [time]: hoursAndMinutes(chosen?.point.time),
    ...(uncharged > 0 && { [fee]: uncharged }),
  }
}

/** What the operator takes beside the fares, for the fee of the payment: the points' for one seat each. */
export const supplierFees = ({ serviceFee = 0, pickup, dropOff }: TripOrder): JsonObject => ({
  busService: serviceFee,
  dropoffFee: onlineFee(dropOff),
  pickupFee: onlineFee(pickup),
})

/**
 * For one seat, however many are booked: an online surcharge of 20.000 stays 20.000 for two seats.
 * One that is paid in another way counts as 0.
 */
const onlineFee = (chosen: ChosenPoint | undefined) =>
  chosen?.point.surchargeType === surcharged.online ? chosen.point.surcharge : 0
