import type { PageEntries } from '../../base/utility-pages'

export default {
  cinemaTicketChoice: { load: () => import('./ticket-choice-page') },
  cinemaSeats: { load: () => import('./seats-page') },
} satisfies PageEntries
