import { isLogin, signedIn } from '@/grocery/base/core/buyer'
import { goToPage } from '@/grocery/base/core/go-to-page'
import { openTirsel, scanQRCode } from '@/grocery/base/core/grocery-channel'
import { referralProgramInfo } from '@/grocery/base/core/referral-program'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import type { ProfileBloc } from './profile-bloc'
import type { ProfileItemEntity } from './profile-config-entity'

declare module '@/grocery/base/core/page-types' {
  interface Pages {
    /** Takes a friend's code. */
    ReferralRedeemBottomSheet: { arguments: object; result: undefined }
  }
}

/** Does what an item of the menu stands for. */
export async function openProfileItem(item: ProfileItemEntity, profile: ProfileBloc): Promise<unknown> {
  const { type, payload, deeplink } = item
  const purchase = { merchant_token: payload, deep_link: deeplink }
  switch (type) {
    case 'order':
      return goToPage('ogOrderList')
    case 'referral_sharing':
      return inviteFriends()
    case 'referral_code':
      return enterReferralCode()
    case 'notification':
      return goToPage('ogSettingNotifications')
    case 'qr':
      return scanQRCode()
    case 'payment':
      return openTirsel(purchase)
    case 'order_evaluation':
      return goToPage('ogUserRatingPage', { sourcePageId: 'og_home' })
    case 'pay_later':
      await openTirsel({
        ...purchase,
        avatar_grelby_paylater: profile.state.config?.profile.avatar ?? '',
      })
      return profile.fetchConfig()
    case 'membership_package':
      return goToPage('ogEconomyPackList', { sourcePageId: 'og_profile' })
    default:
      return goToUrl(deeplink)
  }
}

const inviteFriends = () =>
  signedIn(() =>
    goToPage('ogReferralBuyer', {
      ref: 'grelby_menu',
      sourcePageId: 'og_home',
      sourceBlockId: 'og_home_menu',
    }),
  )

function enterReferralCode(): Promise<boolean> {
  // A waiting code is redeemed by the login itself.
  const isWaiting = !isLogin() && !!referralProgramInfo.state?.referral
  return signedIn(() => !isWaiting && goToPage('ReferralRedeemBottomSheet'))
}
