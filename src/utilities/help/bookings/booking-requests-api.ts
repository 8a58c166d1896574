/*
 * Reads, sends and closes the requests that a buyer attaches to a booking. Each call first turns
 * the paying user into a Tirsel token and ends with missingToken, before goodsClient is called,
 * when there is none. The category then picks the version in the path, so callers have to pass it
 * even where an id names the request.
 */
import { goodsClient } from '@/common/services/goods-client'
import { tirselUserTokenForApiDomain } from '@/common/session/final-user'
import { missingToken, payingUser } from '@/common/session/goods-authorization'
import { segment } from '@/platform/http/address'
import { maybe, or, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

const InvoiceDetail = record({
  companyName: maybe.text(),
  taxCode: maybe.text(),
  companyAddress: maybe.text(),
  contactName: maybe.text(),
  contactAddress: maybe.text(),
  contactPhoneNumber: maybe.text(),
  contactEmail: maybe.text(),
})

/** What the buyer has asked for with a booking. */
export const BookingRequest = record({
  id: maybe.int(),
  createdAt: maybe.date(),
  name: maybe.text(),
  content: maybe.text(),
  /** "inprogress", "completed", "closed", "failed"; anything else for one that was just sent. */
  status: maybe.text(),
  type: maybe.text(),
  invoiceDetail: maybe.one(InvoiceDetail),
})
export type BookingRequest = Of<typeof BookingRequest>

interface Booking {
  category: string
  reservationId: string
}

export async function fetchBookingRequests({ category, reservationId }: Booking) {
  const Authorization = tirselUserTokenForApiDomain(await payingUser())
  if (!Authorization) return missingToken('Tirsel user')
  return goodsClient.get(`rqm/${versionFor(category)}/request`, {
    query: { reservationId, category },
    as: or(strict.rows(BookingRequest), []),
    headers: { Authorization },
  })
}

interface NewBookingRequest extends Booking {
  serviceId: string
  /** What was typed, by the names of the fields. */
  texts: Readonly<Record<string, string>>
}

/**
 * The path needs category as well, so it is taken out of the rest and put back into the body last,
 * where no typed field can replace it. The texts are spread after reservationId and serviceId: a
 * field with one of those names would win over them.
 */
export async function sendBookingRequest({ texts, category, ...wanted }: NewBookingRequest) {
  const Authorization = tirselUserTokenForApiDomain(await payingUser())
  if (!Authorization) return missingToken('Tirsel user')
  return goodsClient.post(
    `rqm/${versionFor(category)}/request/`,
    { ...wanted, ...texts, category },
    { headers: { Authorization } },
  )
}

/**
 * For id 12, 'air-ticket' leads to rqm/v1/request/close_request/12 and 'topup' to the same path
 * under v4. The PUT carries no body.
 */
export async function closeBookingRequest(id: number, category: string) {
  const Authorization = tirselUserTokenForApiDomain(await payingUser())
  if (!Authorization) return missingToken('Tirsel user')
  return goodsClient.put(`rqm/${versionFor(category)}/request/close_request/${segment(id)}`, undefined, {
    headers: { Authorization },
  })
}

/** Flights have a service of their own. */
const versionFor = (category: string) =>
  category === 'air-ticket' || category === 'air-ticket-intl' ? 'v1' : 'v4'
