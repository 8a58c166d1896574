/*
 * Registers courses with the utilities; their code is imported only when `load` is called.
 */
import type { ServiceEntry } from '../base/frame/services'

export default {
  paths: ['khoa-hoc'],
  categories: { course: { ordersTab: 'other', hasBanner: true, hasRefundedTicket: true } },
  ticketsIcon: 'assets/payment/course/my_course.png',
  load: () => import('./courses-service'),
} satisfies ServiceEntry
