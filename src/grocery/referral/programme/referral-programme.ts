import { isLogin } from '@/grocery/base/core/buyer'
import { hasStationCodeOrRegionId, selectedRegionId } from '@/grocery/base/core/chosen-station'
import { isRefusal } from '@/grocery/base/core/lost-answer'
import { pubSub } from '@/grocery/base/core/pub-sub'
import { type ReferralProgramInfo, referralProgramInfo } from '@/grocery/base/core/referral-program'
import {
  trackReferralFailed,
  trackReferralLink,
  trackReferralSuccess,
} from '@/grocery/base/tracking/referral-events'
import { reportError } from '@/platform/report/report-error'
import {
  checkReferralCondition,
  fetchReferralConfig,
  redeemCode,
  redeemedBefore,
  verifyRedemption,
} from '../referral-api'
import { referralConfig } from '../referral-config'
import { getLocationParams } from './get-location-params'

/**
 * Redeems the code that waits, now that it may be possible. It waits on until the server has said yes or no: a lost
 * connection leaves it for the next moment. The buyer only sees what it brings.
 */
export function redeemWaitingCode(): Promise<void> {
  // Several pages may ask at the same time.
  redeeming ??= redeemAll().finally(() => {
    redeeming = undefined
  })
  return redeeming
}

/** Another buyer may redeem the same codes. */
export function forgetRedeemedCodes(): void {
  settled.clear()
  lost.clear()
}

let redeeming: Promise<void> | undefined

/** The codes to which the server has said yes or no in this run. */
const settled = new Set<string>()

/** Those whose answer got lost: the server may have redeemed them. */
const lost = new Set<string>()

async function redeemAll(): Promise<void> {
  const info = referralProgramInfo.state
  if (info?.requestParams.ref_code === '') {
    // Somebody hands out broken links.
    reportError(new Error('log_redeem_code_fail'), { queryParameters: 'ref_code_empty' })
    referralProgramInfo.update(undefined)
  }
  if (!info?.referral || !isLogin()) return
  const isOfPage = Object.keys(info.requestParams).length > 0
  if (isOfPage && !hasStationCodeOrRegionId()) return
  const isSettled = settled.has(info.referral) || (await (isOfPage ? redeemAtOnce : redeemInvitation)(info))
  if (isSettled) settled.add(info.referral)
  if (referralProgramInfo.state !== info) return redeemAll()
  if (isSettled) referralProgramInfo.update(undefined)
}

/** A code among a page's parameters goes to the server as it is, with all of them. False without an answer. */
async function redeemAtOnce(info: ReferralProgramInfo): Promise<boolean> {
  const answer = await redeemCode({ ...(await redemptionOf(info)), requestParams: info.requestParams })
  if (!answer.ok) return isRefusal(answer.failure)
  // It may be an earlier try that has brought something.
  pubSub.refreshGrelbyWalletBalance.send()
  return true
}

/** The code of an invitation: the buyer may have redeemed another, or it may bring nothing. False without an answer. */
async function redeemInvitation(info: ReferralProgramInfo): Promise<boolean> {
  // Its texts tell analytics what went wrong.
  await fetchReferralConfig()
  const condition = await checkReferralCondition()
  if (!condition.ok) return isRefusal(condition.failure) && refuse(info, textFor())
  const { code, message, data } = condition.value
  const isRedeemed = code === redeemedBefore && data.referralInfo.referralCode === info.referral
  if (isRedeemed && lost.has(info.referral)) return accept(info)
  if (code !== 1) return refuse(info, textFor(code) || message)

  const redemption = await redemptionOf(info)
  if ((await verifyRedemption(redemption)) !== '') return true
  const answer = await redeemCode(redemption)
  if (!answer.ok) {
    if (isRefusal(answer.failure)) return refuse(info, textFor())
    lost.add(info.referral)
    return false
  }
  const { error } = answer.value
  if (answer.value.code === 1) return accept(info)
  return refuse(info, textFor(error.code) || textFor() || error.message)
}

const redemptionOf = async ({ referral, regionId }: ReferralProgramInfo) => ({
  code: referral,
  regionId: regionId || selectedRegionId(),
  location: await getLocationParams(),
})

function accept(info: ReferralProgramInfo): true {
  const source = sourceOf(info)
  trackReferralLink({ ...source, status: 'pass' })
  trackReferralSuccess({ ...source, action: 'view' })
  pubSub.refreshGrelbyWalletBalance.send()
  return true
}

function refuse(info: ReferralProgramInfo, errorCode: string): true {
  const source = sourceOf(info)
  trackReferralLink({ ...source, status: 'fail' })
  trackReferralFailed({ errorCode, stationCode: source.stationCode })
  return true
}

const sourceOf = ({ sourcePageId, sourceBlockId, regionId }: ReferralProgramInfo) => ({
  sourcePageId,
  sourceBlockId,
  stationCode: regionId,
})

/** The programme's own text for a code of the server's, or for any failure. Empty when it has none. */
function textFor(code?: number): string {
  const { errorMessages = [], defaultErrorMessage = '' } = referralConfig.state?.referralLandingPage ?? {}
  if (code === undefined) return defaultErrorMessage
  return errorMessages.find((known) => known.code === code)?.message ?? ''
}
