import type { ServiceEntry } from '../base/frame/services'

export default {
  paths: ['ve-xe'],
  categoryIds: ['bus-ticket'],
  load: () => import('./bus-service'),
} satisfies ServiceEntry
