/*
 * Fetches the buyer's booked tickets in one request, authorized by a token that is made from the
 * paying user.
 */
import { goodsClient } from '@/common/services/goods-client'
import { tirselUserTokenForApiDomain } from '@/common/session/final-user'
import { missingToken, payingUser } from '@/common/session/goods-authorization'
import { or, strict } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { mapResult } from '@/platform/result/result'
import { CinemaTicket } from './cinema-ticket'

/**
 * An answer without records is read as an empty list, so a buyer without tickets is no error.
 */
const BookedTickets = record({ records: or(strict.list(CinemaTicket), []) })

/** All tickets that the buyer has. */
export async function fetchTickets() {
  const Authorization = tirselUserTokenForApiDomain(await payingUser())
  // Without a token nothing is sent, and the caller gets the result of missingToken instead.
  if (!Authorization) return missingToken('Tirsel user')
  const answer = await goodsClient.post(
    'cinema/1.0/history/getListTicketBooked',
    { perPage: 150 },
    { as: BookedTickets, headers: { Authorization } },
  )
  return mapResult(answer, ({ records }) => records)
}
