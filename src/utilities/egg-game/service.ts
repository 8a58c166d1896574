import type { ServiceEntry } from '../base/frame/services'

export default {
  paths: ['qua-trung-may-man'],
  // It is a page of its own, never a tab.
  categories: {},
  load: () => import('./egg-game-service'),
} satisfies ServiceEntry
