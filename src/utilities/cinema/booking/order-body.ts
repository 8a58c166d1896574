import { extrasInfo } from '@/common/payment/payment-body'
import { finalUser, getDisplayName } from '@/common/session/final-user'
import type { JsonObject } from '@/platform/json/json-object'
import type { Choice } from '../../base/frame/checkout'
import { Invoice } from '../../base/orders/invoice'
import type { ReceiverState } from '../../base/receiver/receiver'
import type { SeatedCinemaOrder } from '../cinema-order'
import { Seat } from '../room'
import { Snack, TicketType } from '../ticket-type'

interface Entered {
  receiver: ReceiverState
  invoice: Invoice | undefined
}

/** An order as the cinema service takes it. */
export function orderBody(
  { film, cinema, showing, bookingSession, seats, snacks, tickets }: SeatedCinemaOrder,
  { quote, code }: Choice,
  { receiver, invoice }: Entered,
): JsonObject {
  return {
    customerName: getDisplayName(finalUser.state.user),
    customerEmail: receiver.email,
    customerPhone: receiver.phone,
    sessionId: showing.id,
    sessionTime: showing.time,
    pCinemaId: showing.chainId,
    cinemaId: showing.cinemaId,
    roomName: showing.roomName,
    filmId: showing.filmId,
    filmName: film.name,
    cinemaName: cinema.name,
    bookingData: {
      userSessionId: bookingSession,
      seats: seats.map(Seat.write),
      concessions: snacks.map(Snack.write),
    },
    tickets: tickets.map(TicketType.write),
    cinemaAddress: cinema.address,
    locationId: showing.locationId,
    source: 'zorvo-buyer-android-app',
    totalMarkup: Math.trunc(quote?.totalMarkup ?? 0),
    feeHash: quote?.feeHash,
    isExportInvoice: invoice !== undefined,
    ...(invoice && { invoice: Invoice.write(invoice) }),
    ...(code?.couponCode && extrasInfo(code.couponCode)),
  }
}
