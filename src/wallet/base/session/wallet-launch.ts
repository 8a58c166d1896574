import { Cubit } from '@/platform/state/cubit'
import { ofLaunch } from './of-launch'

/** What the app opened the wallet with. Texts are empty where it told nothing. */
export interface WalletLaunch {
  /** The whole link; events carry it. */
  readonly deepLink: string
  /** The name of the page that the link leads to, empty for the home. */
  readonly entryPage: string
  /** For the registration of a card that a bank issues together with a partner. */
  readonly coBrandAppId: string
  /** The buyer's own picture, for the pay-later pages. */
  readonly avatarUrl: string
  /** The order to be paid, when that is what the wallet was opened for. */
  readonly payment?: WalletPayment
}

export interface WalletPayment {
  readonly transactionId: string
  /** JSON in Base64, as the shop wrote it. */
  readonly transactionData: string
  readonly merchantToken: string
  /** The shop has asked whether it is to be paid once more. */
  readonly isRepayment?: boolean
}

export const walletLaunch = ofLaunch(
  new Cubit<WalletLaunch>({ deepLink: '', entryPage: '', coBrandAppId: '', avatarUrl: '' }),
)
