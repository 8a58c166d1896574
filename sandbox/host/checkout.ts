import type { HostAnswers } from '@/platform/host/contract'
import { buyerIsBack, openNatively } from '../host-state'

export default {
  '/channel/checkout': {
    actionCloseScreen: () => openNatively('Closed', 'the checkout'),
    actionShowDeepLink: ([{ deeplink }]) => openNatively('Deep link', deeplink),
    actionShowDeepLinkAndClose: ([{ deeplink }]) => openNatively('Closed for', deeplink),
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
    actionShowInsuranceInfo: ([{ title }]) => openNatively('Terms', title),
  },
} satisfies HostAnswers
