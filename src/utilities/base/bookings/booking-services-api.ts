import { goodsClient } from '@/common/services/goods-client'
import { tirselUserTokenForApiDomain } from '@/common/session/final-user'
import { missingToken, payingUser } from '@/common/session/goods-authorization'
import { segment } from '@/platform/http/address'
import { maybe, or, strict } from '@/platform/json/fields'
import { type Codec, type Of, record } from '@/platform/json/record'

/** What can be asked for after a booking: another flight, more luggage, an invoice. */
export const BookingService = record({
  id: strict.int(),
  name: maybe.text(),
  description: maybe.text(),
  /** "INVOICE", "REFUND", "AFTERBOOKING", … */
  type: strict.text(),
  code: strict.text(),
  product: strict.text(),
})
export type BookingService = Of<typeof BookingService>

/** What the buyer can ask for with a booking. */
export async function fetchBookingServices(reservationId: string, category?: string) {
  const Authorization = tirselUserTokenForApiDomain(await payingUser())
  if (!Authorization) return missingToken('Tirsel user')
  return goodsClient.get(`rqm/v4/request/available_services/${segment(reservationId)}`, {
    query: { category },
    as: or(strict.rows(BookingService), []),
    headers: { Authorization },
  })
}

interface WantedService<T> {
  reservationId: string
  serviceId: number | undefined
  category: string
  /** Reads what the category's service tells of the booking. */
  as: Codec<T>
}

/** Whether a service can be had for a booking now. */
export async function checkBookingService<T>({ as, ...wanted }: WantedService<T>) {
  const Authorization = tirselUserTokenForApiDomain(await payingUser())
  if (!Authorization) return missingToken('Tirsel user')
  return goodsClient.post('rqm/v1/request/check_reschedule', wanted, { as, headers: { Authorization } })
}
