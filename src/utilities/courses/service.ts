import type { ServiceEntry } from '../base/frame/services'

export default {
  paths: ['khoa-hoc'],
  categoryIds: ['course'],
  load: () => import('./courses-service'),
} satisfies ServiceEntry
