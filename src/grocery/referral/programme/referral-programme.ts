import { isLogin } from '@/grocery/base/core/buyer'
import { hasStationCodeOrRegionId, selectedRegionId } from '@/grocery/base/core/chosen-station'
import { pubSub } from '@/grocery/base/core/pub-sub'
import {
  type ReferralService,
  redeemReferralCode,
  referralService,
} from '@/grocery/base/core/redeem-referral-code'
import { type ReferralProgramInfo, referralProgramInfo } from '@/grocery/base/core/referral-program'
import {
  trackReferralFailed,
  trackReferralLink,
  trackReferralSuccess,
} from '@/grocery/base/tracking/referral-events'
import { reportError } from '@/platform/report/report-error'
import { ok } from '@/platform/result/result'
import { checkReferralCondition, fetchReferralConfig, redeemCode, verifyRedemption } from '../referral-api'
import { referralConfig } from '../referral-config'
import { getLocationParams } from './get-location-params'

/** Redeems the code that waits, now that it may be possible. The buyer only sees what it brings. */
export async function redeemWaitingCode(): Promise<void> {
  referralService.update(programme)
  const info = referralProgramInfo.state
  if (info?.requestParams.ref_code === '') {
    // Somebody hands out broken links.
    reportError(new Error('log_redeem_code_fail'), { queryParameters: 'ref_code_empty' })
    referralProgramInfo.update(undefined)
  }
  if (!info?.referral || !isLogin()) return
  if (Object.keys(info.requestParams).length > 0) return redeemAtOnce(info)
  // Its texts tell analytics what went wrong.
  await fetchReferralConfig()
  await redeemReferralCode()
}

/** Another buyer may redeem the same codes. */
export const forgetRedeemedCodes = (): void => used.clear()

/** A code among a page's parameters goes to the server as it is, with all of them. */
async function redeemAtOnce(info: ReferralProgramInfo): Promise<void> {
  if (used.has(info.referral) || !hasStationCodeOrRegionId()) return
  const answer = await redeem(info)
  if (answer.ok && answer.value.code === 1) pubSub.refreshGrelbyWalletBalance.send()
  // Another link may have brought another code meanwhile.
  if (referralProgramInfo.state === info) referralProgramInfo.update(undefined)
}

async function redeem(info: ReferralProgramInfo) {
  used.add(info.referral)
  return redeemCode({ ...(await redemptionOf(info)), requestParams: info.requestParams })
}

const redemptionOf = async ({ referral, regionId }: ReferralProgramInfo) => ({
  code: referral,
  regionId: regionId || selectedRegionId(),
  location: await getLocationParams(),
})

/** The codes of this run. Two pages may want to redeem one at the same time. */
const used = new Set<string>()

const programme: ReferralService = {
  fetchConfig: fetchReferralConfig,
  checkCondition: checkReferralCondition,
  verifyRedemption: async (info) => verifyRedemption(await redemptionOf(info)),

  async redeem(info) {
    const answer = await redeem(info)
    if (!answer.ok) return answer
    const { code, error } = answer.value
    return ok(code === 1 ? { isRedeemed: true } : { isRedeemed: false, ...error })
  },

  errorMessage(code) {
    const { errorMessages = [], defaultErrorMessage = '' } = referralConfig.state?.referralLandingPage ?? {}
    if (code === undefined) return defaultErrorMessage
    return errorMessages.find((known) => known.code === code)?.message ?? ''
  },

  isUsed: (code) => used.has(code),

  handleAutoRedeemSuccessful() {
    const source = sourceOfCode()
    trackReferralLink({ ...source, status: 'pass' })
    trackReferralSuccess({ ...source, action: 'view' })
    pubSub.refreshGrelbyWalletBalance.send()
    referralProgramInfo.update(undefined)
  },

  handleAutoRedeemFailed(errorCode) {
    // Two pages may have tried at the same time.
    if (!referralProgramInfo.state) return
    const source = sourceOfCode()
    trackReferralLink({ ...source, status: 'fail' })
    trackReferralFailed({ errorCode, stationCode: source.stationCode })
    referralProgramInfo.update(undefined)
  },
}

function sourceOfCode() {
  const { sourcePageId = '', sourceBlockId = '', regionId = '' } = referralProgramInfo.state ?? {}
  return { sourcePageId, sourceBlockId, stationCode: regionId }
}
