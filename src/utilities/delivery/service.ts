/*
 * Describes the gas and water delivery service by paths and categories; its code is imported only
 * when load runs.
 */
import type { ServiceEntry } from '../base/frame/services'

export default {
  paths: ['gas-online', 'nuoc-uong'],
  categories: {
    gas: { ordersTab: 'gas', hasBanner: false, tabs: 'sharing the width' },
    'water-online': { ordersTab: 'water-online', hasBanner: false, tabs: 'sharing the width' },
  },
  load: () => import('./delivery-service'),
} satisfies ServiceEntry
