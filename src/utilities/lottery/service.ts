import type { ServiceEntry } from '../base/frame/services'

export default {
  paths: ['mua-ho-vietlott'],
  categoryIds: ['lottery'],
  load: () => import('./lottery-service'),
} satisfies ServiceEntry
