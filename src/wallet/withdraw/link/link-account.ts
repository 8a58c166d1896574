import type { Result } from '@/platform/result/result'
import { codeOf, type WalletFailure } from '../../base/client/open-answer'

export interface AccountToAdd {
  bankId: number
  number: string
  holder: string
}

/** The service that links accounts to one kind of wallet. */
export interface AccountLinking {
  /** Answers what it says of that, if anything. */
  add: (account: AccountToAdd) => Promise<Result<string | undefined, WalletFailure>>
  /** Takes over the name that the account bears at the bank, and answers it. */
  rename: (account: AccountToAdd) => Promise<Result<string | undefined, WalletFailure>>
}

/** Links an account. One that bears another name than the wallet is tried once more with the bank's. */
export async function linkAccount({ add, rename }: AccountLinking, account: AccountToAdd) {
  const added = await add(account)
  if (added.ok || codeOf(added.failure) !== otherName) return added
  const renamed = await rename(account)
  return renamed.ok ? add({ ...account, holder: renamed.value ?? account.holder }) : renamed
}

const otherName = '10001'
