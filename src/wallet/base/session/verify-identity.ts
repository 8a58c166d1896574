import { verifyInWalletApp } from '../launch/ask-wallet-app'
import { openByName } from '../wallet-pages'
import { isFirm } from './account-info'
import { walletEvents } from './wallet-events'
import { walletSession } from './wallet-session'

/** Lets the user prove who they are: by the form for firms, in the wallet's own application, or by the one for people. */
export async function verifyIdentity(): Promise<void> {
  const { account } = walletSession.state
  if (isFirm(account)) await openByName('kyc_enterprise_screen')
  else if (!account?.isEkyc) await openByName('kyc_personal_screen')
  else if (await verifyInWalletApp()) walletEvents.kycChanged.send()
}
