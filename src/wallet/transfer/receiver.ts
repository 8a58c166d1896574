import { fail, ok, type Result } from '@/platform/result/result'
import type { WalletFailure } from '../base/client/open-answer'
import type { LimitRow } from '../base/limits/limits'
import { type FoundAccount, findAccount } from './transfer-api'

/** Whom the money goes to. */
export interface Receiver {
  accountId: number
  name: string
  phone: string
  /** What the receiver's wallet may still take; a wallet at Grelby tells nothing of that. */
  limits?: ReceiverLimits
}

export interface ReceiverLimits extends LimitRow {
  /** What the receiver has already. */
  totalAmount: number
}

/** Why somebody can't receive money. */
export type Obstacle = 'noAccount' | 'locked' | 'noBank' | 'notVerified' | 'noGrelbyWallet'

export type ReceiverCheck = { receiver: Receiver } | { obstacle: Obstacle }

/** Finds who has this phone number, as the buyer knows them by `name`. */
export async function findReceiver(contact: {
  phone: string
  name: string
}): Promise<Result<ReceiverCheck, WalletFailure>> {
  const answer = await findAccount(contact.phone)
  if (answer.ok) return ok(judge(answer.value, contact))
  const { failure } = answer
  // Only the service can say that nobody has this number.
  const isUnknown = failure.kind === 'empty' || failure.kind === 'refused'
  return isUnknown ? ok({ obstacle: 'noAccount' }) : fail(failure)
}

export function judge(
  { account, limitation }: FoundAccount,
  contact: { phone: string; name: string },
): ReceiverCheck {
  if (!account) return { obstacle: 'noAccount' }
  const [limits] = limitation?.rows ?? []
  if (account.accountID === undefined || account.status !== 1 || !limits) return { obstacle: 'locked' }
  if (limits.transLimit === 0) return { obstacle: limitation?.accountType === 1 ? 'noBank' : 'notVerified' }
  return {
    receiver: {
      accountId: account.accountID,
      name: account.name || contact.name,
      phone: contact.phone,
      limits: { ...limits, totalAmount: limitation?.totalAmount ?? 0 },
    },
  }
}
