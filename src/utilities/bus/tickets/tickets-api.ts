/*
 * Fetches the buyer's bus tickets, all of them or one by its id. Both calls first build the
 * headers from the paying user and give up with a missing token before any request is sent.
 */
import { goodsClient } from '@/common/services/goods-client'
import { tirselUserTokenForApiDomain, zorvoToken } from '@/common/session/final-user'
import { missingToken, payingUser } from '@/common/session/goods-authorization'
import { or, strict } from '@/platform/json/fields'
import { fail } from '@/platform/result/result'
import { BusTicket } from '../bus-tickets'

/**
 * Gives undefined when the user has no token for the API, which both callers must check before
 * they send anything.
 */
async function ticketHeaders() {
  const user = await payingUser()
  const Authorization = tirselUserTokenForApiDomain(user)
  return Authorization ? { Authorization, 'zorvo-authorization': zorvoToken(user) } : undefined
}

const path = 'bus-ticket/v1/reservations/booking_history'

/** All tickets that the buyer has. */
export async function fetchTickets() {
  const headers = await ticketHeaders()
  if (!headers) return missingToken('Tirsel user')
  return goodsClient.get(path, { as: or(strict.rows(BusTicket), []), headers })
}

export async function fetchTicket(id: string) {
  // Orders that never became a booking have "null" or nothing in its place.
  if (!isTicketId(id)) return fail({ kind: 'unreadable' as const, error: new TypeError('No id of a ticket') })
  const headers = await ticketHeaders()
  if (!headers) return missingToken('Tirsel user')
  return goodsClient.get(`${path}/${id}`, { as: BusTicket, headers })
}

/**
 * Digits alone, and at least one: "7001" passes, "null" and a missing id don't.
 */
export const isTicketId = (id = '') => /^\d+$/.test(id)
