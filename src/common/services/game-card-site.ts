import { parseAddress } from '@/platform/navigation/address'
import { Domain } from './domain'

/** Whether a link leads to the site that sells game cards, which belongs to the utilities. */
export const isGameCardSite = (address: string): boolean =>
  parseAddress(address)?.host === new URL(Domain.GAME_CARD_URL()).host
