/*
 * Turns an order of flights into the `Checkout` by which it is summed up, priced and paid.
 * Amounts, hold and goods are worked out once from the order, while quotes, fees and the payment
 * are functions called later with the buyer's choice. The invoice is the one thing that changes in
 * between.
 */
import { Cubit } from '@/platform/state/cubit'
import type { Checkout } from '../../base/frame/checkout'
import { withProps } from '../../base/frame/with-props'
import { InvoiceCard } from '../../base/invoices/invoice-card'
import type { InvoiceForm } from '../../base/invoices/invoice-form-page'
import type { Invoice } from '../../base/orders/invoice'
import { fullName } from '../../base/passengers/passenger-info'
import { feeRows } from '../flight-amounts'
import { type FlightOrder, passengersOf } from '../flight-order'
import { payableOf, payFlight, quoteFlight } from '../flight-order-requests'
import { trackMethod } from '../track-flights'
import { holdOf } from '../views/booking-clock'
import { billingLines } from './billing-lines'
import { OrderSummary } from './order-summary'

/** An order of flights, as it is confirmed and paid. */
export function flightCheckout(order: FlightOrder): Checkout {
  const payable = payableOf(order)
  const hold = holdOf(order)
  // Shared by the invoice card and `pay`, which reads it only when called and so sends the invoice
  // as it stands then, or `undefined` if there is none.
  const invoice = new Cubit<Invoice | undefined>(undefined)
  return {
    ...payable,
    goods: goodsOf(order),
    hold,
    // Fares that were refused rarely come back: the way on is another search.
    wayOut: () => ({ label: hold.label, to: hold.to, isOnly: true }),
    Summary: withProps(OrderSummary, { order }),
    Extras: withProps(InvoiceCard, { invoice, form: () => invoiceForm(order), rounded: false }),
    lines: ({ newPrices }) => billingLines(order, newPrices),
    fees: (quote, newPrices) => feeRows(order, quote, newPrices),
    quote: (choice) => quoteFlight(order, choice),
    pay: (choice) => payFlight(order, choice, invoice.state),
    facts: { price: payable.price.total, quantity: passengersOf(order).length },
    trackMethod: (method) => trackMethod(order, method),
  }
}

/**
 * A change to a ticket is told apart by ticket, itinerary and service, a new booking by its flight
 * and the contact's phone.
 */
function goodsOf({ change, departureFlight, contact }: FlightOrder): string {
  if (change) return `${change.ticket.id} ${change.itinerary.id} ${change.service.id}`
  return `${departureFlight?.airline} ${departureFlight?.number} ${departureFlight?.departureTime} ${contact?.phone}`
}

/**
 * The receiver starts out as the contact; without one the form begins empty.
 */
const invoiceForm = ({ contact }: FlightOrder): Omit<InvoiceForm, 'invoice'> => ({
  contact: ['contactName', 'contactPhoneNumber', 'contactEmail', 'contactAddress'],
  hasNote: true,
  receiver: contact ? { name: fullName(contact), phoneNumber: contact.phone, email: contact.email } : {},
  receiverLabel: 'Người liên hệ',
})
