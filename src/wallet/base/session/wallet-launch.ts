import { Cubit } from '@/platform/state/cubit'
import { ofLaunch } from './of-launch'

/** What the app opened the wallet with. */
export interface WalletLaunch {
  /** The whole link, empty when there was none; events carry it. */
  readonly deepLink: string
  /** For the registration of a card that a bank issues together with a partner. */
  readonly coBrandAppId: string
  /** The buyer's own picture for the pay-later pages; empty when they have none. */
  readonly avatarUrl: string
}

export const walletLaunch = ofLaunch(
  new Cubit<WalletLaunch>({ deepLink: '', coBrandAppId: '', avatarUrl: '' }),
)
