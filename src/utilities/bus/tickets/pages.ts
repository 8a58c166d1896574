/*
 * Names the two ticket pages, each imported by its load.
 */
import type { PageEntries } from '../../base/utility-pages'

export default {
  busTickets: { load: () => import('./tickets-page') },
  busTicket: { load: () => import('./ticket-page') },
} satisfies PageEntries
