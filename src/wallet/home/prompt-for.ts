import type { AccountInfo } from '../base/session/account-info'

type Prompt = 'checkIdentity' | 'verify' | 'linkBank'

/** The one thing that the account lacks most; nothing until the account is known. */
export function promptFor(account: AccountInfo | undefined): Prompt | undefined {
  const state = account?.moreInfo
  if (!state) return undefined
  const isPerson = state.accountType === 1
  if (isPerson && state.kycLevel === 4 && state.statusEkycC06 === 0) return 'checkIdentity'
  if (state.isAuthentication === 2 && (!isPerson || state.isBankLink)) return 'verify'
  return state.isBankLink ? undefined : 'linkBank'
}
