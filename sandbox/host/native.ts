/*
 * Serves the native channel from the same state and screens as the other channels, so a sign-in
 * here shows there too.
 */
import type { HostAnswers } from '@/platform/host/contract'
import { closeModule, hostState, openNatively, signIn } from '../host-state'
import { callModule } from '../module-frame'

export default {
  '/native': {
    actionCloseScreen: closeModule,
    actionGetUDID: () => hostState.state.device.udid ?? '',
    // Nobody signed in gives '{}', which still parses to an object, unlike the empty text on the
    // og channel.
    actionGetUserInfo: () => JSON.stringify(hostState.state.user ?? {}),
    actionLoginEvent: signIn,
    actionDeepLink: ([{ url }]) => openNatively('Deep link', url),
    actionOpenWebView: ([{ url }]) => openNatively('Web view', url),
    actionShare: ([{ shareUrl }]) => openNatively('Share', shareUrl),
    // Calls back into the module before answering, and answers true without looking at how that
    // call went.
    actionAddToCart: () => {
      callModule('/channel/checkout updateCartShopHome', undefined)
      return true
    },
    actionGetABTestFlashSale: () => true,
    actionGetAdvertisingId: () => 'sandbox',
    actionChatWithShop: ([{ merchantId }]) => openNatively('Chat with shop', merchantId),
  },
} satisfies HostAnswers
