/*
 * Registers the help service's path and category.
 */
import type { ServiceEntry } from '../base/frame/services'

export default {
  paths: ['hoi-dap'],
  categories: { faq: { ordersTab: 'other', hasBanner: true } },
  // The dynamic import keeps the service's code out of the first load.
  load: () => import('./help-service'),
} satisfies ServiceEntry
