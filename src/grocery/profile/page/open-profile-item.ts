/*
 * Maps the type of a menu item to a page, a host call or the e-wallet; an unknown type follows the
 * item's link. Wallet items need a token, which comes from the item or, when that was kept from
 * last time, from the profile bloc. Inviting friends and entering a code go through signedIn
 * first.
 */
import { openTirsel } from '@/common/payment/open-tirsel'
import { withSpinner } from '@/common/ui/state/with-spinner'
import { isLogin, signedIn } from '@/grocery/base/core/buyer'
import { scanQRCode } from '@/grocery/base/core/grocery-channel'
import { referralProgramInfo } from '@/grocery/base/core/referral-program'
import { openPage } from '@/grocery/base/grocery-pages'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { showToastMessage } from '@/grocery/base/ui/show-toast-message'
import type { ProfileBloc } from './profile-bloc'
import type { ProfileItemEntity } from './profile-config'

declare module '@/grocery/base/grocery-pages' {
  interface Pages {
    /** Takes a friend's code. */
    ReferralRedeemBottomSheet: { arguments: object; result: undefined }
  }
}

/** Does what an item of the menu stands for. */
export async function openProfileItem(item: ProfileItemEntity, profile: ProfileBloc): Promise<unknown> {
  const { type, deeplink } = item
  switch (type) {
    case 'order':
      return openPage('ogOrderList')
    case 'referral_sharing':
      return inviteFriends()
    case 'referral_code':
      return enterReferralCode()
    case 'notification':
      return openPage('ogSettingNotifications')
    case 'qr':
      return scanQRCode()
    case 'payment':
      return openWallet(item, profile)
    case 'order_evaluation':
      return openPage('ogUserRatingPage', { sourcePageId: 'og_home' })
    case 'pay_later':
      // The profile is fetched again after the wallet call has ended, so that the menu shows what
      // the server tells by then.
      await openWallet(item, profile, {
        avatar_grelby_paylater: profile.state.config?.profile.avatar ?? '',
      })
      return profile.fetchConfig()
    case 'membership_package':
      return openPage('ogEconomyPackList', { sourcePageId: 'og_profile' })
    default:
      return goToUrl(deeplink)
  }
}

async function openWallet(item: ProfileItemEntity, profile: ProfileBloc, more = {}): Promise<void> {
  // Needs || and not ??, since a kept item has '' as payload, and that must lead to a fetch. The
  // answer is undefined when no fresh menu could be had or it lacks this type.
  const merchant_token = item.payload || (await withSpinner(profile.fetchPayload(item.type)))
  if (merchant_token === undefined) return showToastMessage('Có lỗi xảy ra. Vui lòng thử lại.')
  await openTirsel({ merchant_token, deep_link: item.deeplink, ...more })
}

const inviteFriends = () =>
  signedIn(() =>
    openPage('ogReferralBuyer', {
      ref: 'grelby_menu',
      sourcePageId: 'og_home',
      sourceBlockId: 'og_home_menu',
    }),
  )

function enterReferralCode(): Promise<boolean> {
  // A waiting code is redeemed by the login itself.
  const isWaiting = !isLogin() && !!referralProgramInfo.state?.referral
  // isWaiting is read before signedIn runs: after the login isLogin() would be true and the sheet
  // would open although the code was dealt with. For a waiting code the callback just gives false.
  return signedIn(() => !isWaiting && openPage('ReferralRedeemBottomSheet'))
}
