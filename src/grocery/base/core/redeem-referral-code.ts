import type { Result } from '@/platform/result/result'
import { Cubit } from '@/platform/state/cubit'
import { isLogin } from './buyer'
import { type ReferralProgramInfo, referralProgramInfo } from './referral-program'

/** What the referral programme does for a page that redeems a friend's code. Failures are texts for the buyer. */
export interface ReferralService {
  /** Loads the programme's texts anew. */
  fetchConfig(): Promise<void>
  /** Whether the buyer may redeem a code: by code 1. */
  checkCondition(): Promise<Result<{ code: number; message: string }, string>>
  /** Answers a warning when the code would bring no reward. */
  verifyRedemption(info: ReferralProgramInfo): Promise<Result<string, string>>
  redeem(info: ReferralProgramInfo): Promise<Result<RedeemAnswer, string>>
  /** The programme's own text for a code of the server's, or for any failure. Empty when it has none. */
  errorMessage(code?: number): string
  /** A code is redeemed once in each run. */
  isUsed(code: string): boolean
  /** Each ends the attempt: it is told to analytics, and the code no longer waits. */
  handleAutoRedeemSuccessful(): void
  handleAutoRedeemFailed(message: string): void
}

type RedeemAnswer = { isRedeemed: true } | { isRedeemed: false; code: number; message: string }

/** The programme gives its own in its `start.ts`; without one, codes go on waiting. */
export const referralService = new Cubit<ReferralService | undefined>(undefined)

/** Redeems the code that waits for the buyer, if the programme lets it. */
export async function redeemReferralCode(): Promise<void> {
  const referral = referralService.state
  const info = referralProgramInfo.state
  if (!referral || !info || info.referral === '' || !isLogin()) return
  const fail = (message: string) => referral.handleAutoRedeemFailed(message)

  const condition = await referral.checkCondition()
  if (!condition.ok) return fail(referral.errorMessage() || condition.failure)
  const { code, message } = condition.value
  if (code !== 1) return fail(referral.errorMessage(code) || message)

  const warning = await referral.verifyRedemption(info)
  if (warning.ok && warning.value !== '') return referralProgramInfo.update(undefined)
  if (referral.isUsed(info.referral)) return

  const answer = await referral.redeem(info)
  if (!answer.ok) return fail(referral.errorMessage() || answer.failure)
  if (answer.value.isRedeemed) return referral.handleAutoRedeemSuccessful()
  fail(referral.errorMessage(answer.value.code) || referral.errorMessage() || answer.value.message)
}
