import { trackViewProfile } from '@/grocery/base/tracking/profile-events'

/** Tells analytics that a buyer of this rank sees their profile. */
export const trackRank = (tierName: string): void =>
  trackViewProfile({ rank: ranks.get(tierName) ?? 'Silver' })

const ranks = new Map([
  ['HẠNG BẠC', 'Silver'],
  ['HẠNG VÀNG', 'Gold'],
  ['HẠNG BẠCH KIM', 'Platinum'],
  ['HẠNG KIM CƯƠNG', 'Diamond'],
])
