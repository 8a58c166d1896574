import { readOnly } from '@/platform/json/field-kinds'
import { or, raw, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { BusTicketPayment } from '../base/orders/payment-records'
import { Itinerary, ListedItinerary } from './bus-itinerary'

/** What cancelling costs up to some time before departure. */
export const BusTicketPolicy = record({
  id: strict.int(),
  reservationId: strict.int(),
  title: strict.text(),
  description: strict.text(),
  fee: strict.text(),
  currency: strict.text(),
  cancelFee: strict.int(),
  feeContent: strict.text(),
})
export type BusTicketPolicy = Of<typeof BusTicketPolicy>

const contactName = { contactLastName: strict.text(), contactFirstName: strict.text() }
const booking = {
  contactPhoneNumber: strict.text(),
  contactEmail: strict.text(),
  customerName: strict.text(),
  customerPhoneNumber: strict.text(),
  customerEmail: strict.text(),
  customerIdNumber: raw(),
  bookingCode: strict.text(),
  source: strict.text(),
  version: strict.text(),
  supplier: strict.text(),
  bookingStatus: strict.text(),
  paymentId: strict.int(),
  isExportInvoice: strict.int(),
  udid: strict.text(),
  createdAt: strict.date(),
  updatedAt: strict.date(),
  partnerTransactionId: strict.text(),
  ticketCode: strict.text(),
  zorvoId: strict.text(),
  tirselId: strict.text(),
  ip: strict.text(),
}

/** A booking in the list of bought bus tickets. */
export const TicketData = record({
  id: strict.int(),
  provider: strict.text(),
  ...contactName,
  ...booking,
  payment: strict.one(BusTicketPayment),
  itineraries: strict.list(ListedItinerary),
})
export type TicketData = Of<typeof TicketData>

/** A booking on its own page. */
export const TicketDetailData = record(
  {
    id: strict.int(),
    provider: strict.text(),
    ...contactName,
    mobileBuyer: strict.text(),
    ...booking,
    description: strict.text(),
    payment: strict.one(BusTicketPayment),
    itineraries: strict.list(Itinerary),
    note: strict.text(),
    warnings: strict.list(strict.text()),
    policyWarning: strict.text(),
    // Comes some time after the ticket itself.
    policies: or(strict.list(BusTicketPolicy), []),
    paymentWarning: readOnly(strict.text()),
  },
  { omitAbsent: ['paymentWarning'] },
)
export type TicketDetailData = Of<typeof TicketDetailData>
