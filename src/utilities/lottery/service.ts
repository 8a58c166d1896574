/*
 * Registers the lottery's path, its category settings and a loader that imports it on demand.
 */
import type { ServiceEntry } from '../base/frame/services'

export default {
  paths: ['mua-ho-vietlott'],
  categories: {
    lottery: { ordersTab: 'other', hasBanner: false, hasMessage: true, hasRefundedTicket: true },
  },
  load: () => import('./lottery-service'),
} satisfies ServiceEntry
