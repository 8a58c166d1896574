import { preferences } from '@/platform/storage/preferences'
import type { ServiceEntry } from '../base/frame/services'

const opened = 'keyCountingTooltipDisplay'
const seen = 'keyShowingInviteList'

export default {
  paths: ['sodo-1k'],
  categories: { 'sodo-1k': { ordersTab: 'other', hasBanner: true, tabs: 'none', hasMessage: true } },
  actions: [
    {
      label: 'Bảng vàng nhận thưởng',
      icon: 'assets/event1k/ic_reward_cup.png',
      place: 'tien-ich/sodo-1k?screen=reward_list',
    },
    {
      label: 'Bảng vàng mời bạn',
      icon: 'assets/event1k/ic_invite_list.png',
      place: 'tien-ich/sodo-1k?screen=invite_friend_list',
      // On the first three visits, unless the buyer has found it.
      isIntroduced() {
        const count = preferences.number(opened) + 1
        preferences.set(opened, count)
        return count <= 3 && !preferences.flag(seen)
      },
      onOpen: () => preferences.set(seen, true),
    },
  ],
  load: () => import('./sale-service'),
} satisfies ServiceEntry
