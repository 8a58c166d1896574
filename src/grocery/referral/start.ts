import { later } from '@/common/ui/frame/later'
import { pubSub } from '@/grocery/base/core/pub-sub'
import { redeemMoments, referralProgramInfo } from '@/grocery/base/core/referral-program'
import { homeServices } from '@/grocery/home/home-services'
import { resultServices } from '@/grocery/payment/result/result-services'

/** Redeems friends' codes, and shows the programme after an order. */
export default function startReferral(): void {
  const load = () => import('./programme/referral-programme')
  const redeem = async () => (await load()).redeemWaitingCode()
  redeemMoments.listen(() => void redeem())
  // An invitation may have opened the wing. A code among the parameters of a page brings a moment of its own.
  const { referral = '', requestParams = {} } = referralProgramInfo.state ?? {}
  if (referral !== '' && requestParams.ref_code === undefined) void redeem()
  pubSub.syncDataAfterLogout.listen(async () => (await load()).forgetRedeemedCodes())
  resultServices.update((others) => ({
    ...others,
    SliderBanner: later(async () => (await import('./banners/slider-banner')).SliderBanner),
  }))
  homeServices.update((others) => ({
    ...others,
    fetchHunterRewardPopup: async () =>
      (await import('./game/fetch-hunter-reward-popup')).fetchHunterRewardPopup(),
  }))
}
