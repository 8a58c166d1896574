import { extrasInfo } from '@/common/payment/payment-body'
import type { JsonObject } from '@/platform/json/json-object'
import type { Choice } from '../../base/frame/checkout'
import { Invoice } from '../../base/orders/invoice'
import type { FilledTrainOrder, PassengerSeat, TrainLeg, TrainPassenger } from '../train-order'

/** An order as the trains' service takes it, but for what is paid. */
export function orderBody(
  order: FilledTrainOrder,
  { quote, newPrices, code }: Choice,
  invoice: Invoice | undefined,
): JsonObject {
  const { search, departure, return: wayBack, passengers, contact } = order
  const { totalMarkup = 0, feeHash = null } = newPrices ?? quote ?? {}
  return {
    trainInfo: {
      departureTrainId: departure.train.id,
      bookingCode: departure.bookingCode,
      originStationCode: search.from.code,
      destinationStationCode: search.to.code,
      isRoundTrip: wayBack !== undefined,
      departureTime: search.departure.toString(),
      ...(wayBack && { returnTime: search.return?.toString(), returnTrainId: wayBack.train.id }),
    },
    bookingPerson: {
      fullName: contact.name,
      identityNo: contact.idNumber,
      email: contact.email,
      mobile: contact.phone,
    },
    isExportInvoice: invoice !== undefined,
    source: 'zorvo-buyer-android-app',
    passengers: [
      ...passengers.map((passenger) => ticket(passenger, departure, passenger.departure, passenger.return)),
      ...passengers.flatMap((passenger) =>
        wayBack && passenger.return
          ? ticket(passenger, wayBack, passenger.return, passenger.departure, false)
          : [],
      ),
    ],
    totalMarkup,
    feeHash,
    ...(invoice && { invoice: Invoice.write(invoice) }),
    ...extrasInfo(code?.couponCode),
  }
}

/** A seat for one passenger and one way. */
function ticket(
  { name, idNumber, birthday, type }: TrainPassenger,
  { train }: TrainLeg,
  { seat, wagon, promotion }: PassengerSeat,
  other: PassengerSeat | undefined,
  isDeparture = true,
): JsonObject {
  const known = {
    fullName: name,
    identityNo: idNumber || undefined,
    dateOfBirth: birthday || undefined,
    passengerTypeId: type?.code,
    ticketId: seat.ticketId,
    originStationInKilometer: train.fromKilometre,
    destinationStationInKilometer: train.toKilometre,
    date: train.day,
    seatId: seat.id,
    wagonId: wagon.id,
    trainPhysicalId: train.physicalId,
    trainId: train.id,
    seatTypeId: seat.typeId,
    isDeparture,
    wagonNo: wagon.number,
    wagonName: wagon.name,
    isUsePromotion: promotion !== undefined,
    promotionSignature: promotion?.fare?.signature,
    promotionVerifyKey: promotion?.verifyKey,
    refTicketId: other ? other.seat.ticketId : 0,
  }
  // What is undefined would be sent as null, which the service takes for a value.
  return Object.fromEntries(Object.entries(known).filter(([, value]) => value !== undefined))
}
