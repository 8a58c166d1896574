import type { ServiceEntry } from '../base/frame/services'

export default {
  paths: ['ve-may-bay', 've-may-bay-quoc-te'],
  categoryIds: ['air-ticket', 'air-ticket-intl'],
  load: () => import('./flight-service'),
} satisfies ServiceEntry
