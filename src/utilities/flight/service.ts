/*
 * Describes flights to the shared frame: both paths and both categories lead to one service,
 * loaded on demand.
 */
import { readText } from '@/platform/json/readers'
import type { CategoryFacts, ServiceEntry } from '../base/frame/services'

const flight: CategoryFacts = {
  ordersTab: 'flight',
  hasBanner: false,
  // Counts as having a code once bookingID reads as non-empty text.
  hasCode: (metadata) => readText(metadata?.details.bookingID) !== '',
  codeName: 'đặt chỗ',
  hasRefundedTicket: true,
}

export default {
  paths: ['ve-may-bay', 've-may-bay-quoc-te'],
  categories: { 'air-ticket': flight, 'air-ticket-intl': flight },
  ticketsIcon: 'assets/payment/flight/your_airticket.png',
  load: () => import('./flight-service'),
} satisfies ServiceEntry
