import { buyerChanged } from '@/common/session/buyer'
import { later } from '@/common/ui/frame/later'
import { redeemMoments, referralProgramInfo } from '@/grocery/base/core/referral-program'
import { homeServices } from '@/grocery/base/home/home-services'
import { resultServices } from '@/grocery/base/orders/result-services'
import { onConnectivityChanged } from '@/platform/device/connectivity'

/** Redeems friends' codes, and shows the programme after an order. */
export default function startReferral(): void {
  const load = () => import('./programme/referral-programme')
  const redeem = async () => (await load()).redeemWaitingCode()
  redeemMoments.listen(() => void redeem())
  onConnectivityChanged((network) => network !== 'none' && referralProgramInfo.state && void redeem())
  // An invitation may have opened the wing. A code among the parameters of a page brings a moment of its own.
  const { referral = '', requestParams = {} } = referralProgramInfo.state ?? {}
  if (referral !== '' && requestParams.ref_code === undefined) void redeem()
  buyerChanged.listen(async () => (await load()).forgetRedeemedCodes())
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
