import type { HostAnswers } from '@/platform/host/contract'
import { openNatively } from '../host-state'

export default {
  '/channel/checkout': {
    actionCloseScreen: () => openNatively('Closed', 'the checkout'),
    actionShowDeepLink: ([{ deeplink }]) => openNatively('Deep link', deeplink),
    actionShowDeepLinkAndClose: ([{ deeplink }]) => openNatively('Closed for', deeplink),
    actionOpenWebViewCheckout: ([{ url }]) => {
      openNatively('Web page', url)
      return {}
    },
    actionShowInsuranceInfo: ([{ title }]) => openNatively('Terms', title),
  },
} satisfies HostAnswers
