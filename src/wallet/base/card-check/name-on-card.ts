import { removeAccents } from '@/platform/format/search-text'
import { walletSession } from '../session/wallet-session'

/** The user's name as banks write it. */
export const nameOnCard = (name = walletSession.state.fullName ?? ''): string =>
  removeAccents(name.toUpperCase())
