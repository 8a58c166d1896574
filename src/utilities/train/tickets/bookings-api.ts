/*
 * Asks for the first ten bookings of the buyer and reads each into a status and its itineraries.
 * The token comes from the paying user, so the request goes out only after `payingUser` has
 * settled, and not at all if that fails.
 */
import { goodsClient } from '@/common/services/goods-client'
import { tirselTokenForApiDomain } from '@/common/session/final-user'
import { payingUser } from '@/common/session/goods-authorization'
import { list, maybe } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { TrainItinerary } from '../train-itinerary'

const TrainBooking = record({
  /** "success", "inprocess" or "fail" */
  status: maybe.text('bookingStatus'),
  itineraries: list(TrainItinerary),
})
export type TrainBooking = Of<typeof TrainBooking>

/** The buyer's last bookings. */
export const fetchBookings = async () =>
  goodsClient.post(
    'train/1.0/reservations/booking_history',
    { page: 0, perPage: 10 },
    { as: list(TrainBooking), headers: { Authorization: tirselTokenForApiDomain(await payingUser()) } },
  )
