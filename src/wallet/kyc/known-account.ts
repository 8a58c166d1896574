import { ok, type Result } from '@/platform/result/result'
import type { WalletFailure } from '../base/client/open-answer'
import type { AccountInfo } from '../base/session/account-info'
import { refreshAccount } from '../base/session/session-api'
import { walletSession } from '../base/session/wallet-session'

/**
 * The account whose owner is to be verified. A link may open a form while the wallet knows nothing of it yet; names that
 * can't be typed would then stay empty.
 */
export async function knownAccount(): Promise<Result<AccountInfo, WalletFailure>> {
  const { account } = walletSession.state
  return account?.moreInfo ? ok(account) : refreshAccount()
}
