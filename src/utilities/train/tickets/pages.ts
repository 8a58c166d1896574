/*
 * Gives the ticket pages their names for `openPage` and loads each on demand.
 */
import type { PageEntries } from '../../base/utility-pages'

export default {
  trainTickets: { load: () => import('./tickets-page') },
  trainTicket: { load: () => import('./ticket-page') },
  trainOrderTickets: { load: () => import('./order-tickets-page') },
} satisfies PageEntries
