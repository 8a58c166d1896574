/*
 * Describes the cinema service as plain data, which can be read without its code: that is imported
 * when `load` is called.
 */
import type { ServiceEntry } from '../base/frame/services'

export default {
  paths: ['ve-xem-phim'],
  categories: {
    cinema: {
      ordersTab: 'entertainment',
      hasBanner: false,
      hasCode: (metadata) => metadata?.ticketCode !== '',
      hasRefundedTicket: true,
    },
  },
  ticketsIcon: 'assets/payment/cinema/my_movie_tickets.png',
  load: () => import('./cinema-service'),
} satisfies ServiceEntry
