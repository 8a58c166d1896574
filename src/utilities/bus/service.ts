/*
 * Registers bus tickets under the path ve-xe; the service's own module is imported once load is
 * called, not with this entry.
 */
import type { ServiceEntry } from '../base/frame/services'

export default {
  paths: ['ve-xe'],
  categories: {
    'bus-ticket': {
      ordersTab: 'bus',
      hasBanner: true,
      hasCode: (metadata) => metadata?.ticketCode !== '',
      codeName: 'đặt chỗ',
      hasRefundedTicket: true,
    },
  },
  ticketsIcon: 'assets/payment/bus/ic_bus_your_ticket.png',
  load: () => import('./bus-service'),
} satisfies ServiceEntry
