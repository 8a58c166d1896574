import type { ServiceEntry } from '../base/frame/services'

export default {
  paths: ['hoa-online'],
  categoryIds: ['flower-online'],
  load: () => import('./flowers-service'),
} satisfies ServiceEntry
