import { object, text } from '@/platform/json/fields'
import type { JsonObject } from '@/platform/json/json-object'
import { type Of, record } from '@/platform/json/record'
import { Cubit } from '@/platform/state/cubit'
import { Signal } from '@/platform/state/signal'
import { startFeatures } from './start-features'

/** A friend's code that waits until the buyer can redeem it, and where it came from. */
export const ReferralProgramInfo = record({
  referral: text(),
  station: text(),
  regionId: text('region_id'),
  sourcePageId: text('source_page_id'),
  sourceBlockId: text('source_block_id'),
  /** All parameters of the link that brought the code. */
  requestParams: object('request_params'),
})
export type ReferralProgramInfo = Of<typeof ReferralProgramInfo>

export const referralProgramInfo = new Cubit<ReferralProgramInfo | undefined>(undefined)

/** The moment to redeem the waiting code without a question, if the buyer and the place are known. */
export const redeemMoments = new Signal()

export function autoRedeemCode(): void {
  void startFeatures().then(() => redeemMoments.send())
}

/** Keeps the code that a page was opened with, and redeems it as soon as that is possible. */
export function redeemRefCode(parameters: JsonObject): void {
  const { ref_code } = parameters
  if (typeof ref_code !== 'string') return
  referralProgramInfo.update(ReferralProgramInfo.make({ referral: ref_code, requestParams: parameters }))
  autoRedeemCode()
}
