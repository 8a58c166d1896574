import type { NameImage } from '@/common/ui/media/name-image'

/** How the buyer puts money into the wallet: by a transfer, with a card or the e-wallet, or in cash at a station. */
export type TopUpWay = 'transfer' | 'online' | 'station'

interface TopUpWayLook {
  way: TopUpWay
  title: string
  icon: NameImage
  /** A CSS colour. */
  color: string
}

export const topUpWays: readonly TopUpWayLook[] = [
  { way: 'transfer', title: 'Chuyển khoản', icon: 'topup_grelbywallet_transfer', color: '#3aaa35' },
  { way: 'online', title: 'Trực tuyến', icon: 'topup_grelbywallet_online', color: 'var(--color-info)' },
  {
    way: 'station',
    title: 'Điểm nạp hộ',
    icon: 'topup_grelbywallet_localpoint',
    color: 'var(--color-brand)',
  },
]
