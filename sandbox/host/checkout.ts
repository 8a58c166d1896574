/*
 * Opens a screen of the app for what the checkout can't show itself. Where the checkout has to
 * wait for the buyer, the answer is held back until that screen is closed.
 */
import type { HostAnswers } from '@/platform/host/contract'
import { buyerIsBack, closeFor, closeModule, openNatively } from '../host-state'

export default {
  '/channel/checkout': {
    actionCloseScreen: closeModule,
    actionShowDeepLink: ([{ deeplink }]) => openNatively('Deep link', deeplink),
    actionShowDeepLinkAndClose: ([{ deeplink }]) => closeFor(deeplink),
    // The screen must be opened before the wait, which ends as soon as no screen is open.
    actionOpenWebViewCheckout: async ([{ url }]) => {
      openNatively('Web page', url)
      await buyerIsBack()
      return {}
    },
    actionCheckoutSuccess: null,
    actionShare: ([{ shareUrl }]) => {
      openNatively('Share', shareUrl)
      return {}
    },
    // Gives the same place whatever the buyer did on the map.
    actionShowGoogleMap: async () => {
      openNatively('Map', 'the buyer chooses a place')
      await buyerIsBack()
      return {
        nameLocation: '8 Lê Lợi, Phường 1, Quận 1, Hồ Chí Minh, Việt Nam',
        latLng: { latitude: 10.7743, longitude: 106.7012 },
      }
    },
    actionShowInsuranceInfo: ([{ title }]) => openNatively('Terms', title),
  },
} satisfies HostAnswers
