import type { ServiceEntry } from '../base/frame/services'

export default {
  paths: ['ve-xem-phim'],
  categoryIds: ['cinema'],
  load: () => import('./cinema-service'),
} satisfies ServiceEntry
