/*
 * Accepts the tracking calls with null and answers questions about the cart, the carrier and the
 * address with fixed values.
 */
import type { HostAnswers } from '@/platform/host/contract'
import { hostState, openNatively } from '../host-state'

export default {
  '/channel/main': {
    actionTrackingEvent: null,
    actionTrackingScreen: null,
    actionTrackingEventGoogleAnalytics: null,
    actionTrackingNetCoreEvent: null,
    actionTrackingTolmi: null,
    actionIncreaseSessionOrder: null,
    actionTrackingFaceBook: null,
    actionShowDeepLink: ([{ deeplink }]) => openNatively('Deep link', deeplink),
    actionChooseQestra: null,
    // The purchase is an object, and openNatively would turn it into a meaningless [object Object]
    // were it not written as JSON first.
    actionGoToCheckout: ([purchase]) => openNatively('Checkout', JSON.stringify(purchase)),
    getCartTotal: '2',
    actionDetectAppInstalled: '1',
    actionABTest: {},
    getABTestConfig: '',
    // A function, so that each call reads the device as it is then, not as it was on loading.
    getDeviceInfoPlus: () => hostState.state.device,
    getMobileCarrier: 'Mạng di động',
    getCurrentAddressInfo: {
      city: 'Hà Nội',
      district: 'Quận Ba Đình',
      ward: 'Phường Kim Mã',
      full_address: '214 Kim Mã, Ba Đình, Hà Nội',
      lat: '21.0316',
      long: '105.8229',
    },
    blockPhysicalBackButton: null,
  },
} satisfies HostAnswers
