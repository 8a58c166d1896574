/*
 * Registers train tickets as a service under its path, with the category settings that orders
 * need.
 */
import type { ServiceEntry } from '../base/frame/services'

export default {
  paths: ['ve-tau'],
  categories: {
    train: {
      ordersTab: 'train',
      hasBanner: true,
      // Only an empty text means no code; a missing one passes.
      hasCode: (metadata) => metadata?.bookingCode !== '',
      codeName: 'đặt chỗ',
      hasRefundedTicket: true,
    },
  },
  ticketsIcon: 'assets/payment/train/your_trainticket.png',
  load: () => import('./train-service'),
} satisfies ServiceEntry
