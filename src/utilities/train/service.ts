import type { ServiceEntry } from '../base/frame/services'

export default {
  paths: ['ve-tau'],
  categoryIds: ['train'],
  load: () => import('./train-service'),
} satisfies ServiceEntry
