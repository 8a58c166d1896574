import type { ServiceEntry } from '../base/frame/services'

export default {
  paths: ['gas-online', 'nuoc-uong'],
  categoryIds: ['gas', 'water-online'],
  load: () => import('./delivery-service'),
} satisfies ServiceEntry
