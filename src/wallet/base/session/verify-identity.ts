import { verifyInWalletApp } from '../launch/ask-wallet-app'
import { openPage } from '../wallet-pages'
import { isFirm } from './account-info'
import { walletEvents } from './wallet-events'
import { walletSession } from './wallet-session'

/**
 * Lets the user prove who they are: by the form for firms, in the wallet's own application, or by the one for people. Who
 * has just changed the kind of their account tells which it is now.
 */
export async function verifyIdentity(asFirm = isFirm(walletSession.state.account)): Promise<void> {
  const { account } = walletSession.state
  if (asFirm) await openPage('kyc_enterprise_screen')
  else if (!account?.isEkyc) await openPage('kyc_personal_screen')
  else if (await verifyInWalletApp()) walletEvents.kycChanged.send()
}
