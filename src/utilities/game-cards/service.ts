import { isGameCardSite } from '@/common/services/game-card-site'
import type { ServiceEntry } from '../base/frame/services'

export default {
  paths: ['the-game', 'the-game-v2'],
  categories: { 'game-card': { ordersTab: 'entertainment', hasBanner: true } },
  owns: ({ href }) => isGameCardSite(href),
  load: () => import('./game-cards-service'),
} satisfies ServiceEntry
