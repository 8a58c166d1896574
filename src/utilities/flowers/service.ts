import type { ServiceEntry } from '../base/frame/services'

export default {
  paths: ['hoa-online'],
  categories: { 'flower-online': { ordersTab: 'other', hasBanner: false } },
  load: () => import('./flowers-service'),
} satisfies ServiceEntry
