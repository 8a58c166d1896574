import { openPage, type PageType } from '../wallet-pages'
import { isActive } from './account-info'
import { walletSession } from './wallet-session'

/** Whether a page may be opened with this account. One that is locked, or not approved yet, can still be verified. */
export const isOpenTo = (page: PageType): boolean =>
  page.startsWith('kyc_') || isActive(walletSession.state.account)

/**
 * Money leaves the wallet only with the password for transactions: who has none makes one first. False when they turned
 * back from that.
 */
export async function isReadyFor(page: PageType): Promise<boolean> {
  const lacksPassword = walletSession.state.account?.moreInfo?.isActivePwd2 === false
  if (!lacksPassword || (page !== 'withdraw' && page !== 'transfer')) return true
  return (await openPage('create_transaction_password', {}, { lasting: true })) !== undefined
}
