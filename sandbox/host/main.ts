import { setting } from '@/platform/settings/setting'
import { type HostAnswers, mapIn } from '../host-port'
import { closeModule, hostState, openNatively } from '../host-state'

export default {
  [setting('channels.main', '/channel/main')]: {
    actionTrackingEvent: null,
    actionTrackingScreen: null,
    actionTrackingEventGoogleAnalytics: null,
    actionTrackingNetCoreEvent: null,
    actionTrackingTolmi: null,
    actionTrackingFaceBook: null,
    actionCloseScreen: closeModule,
    actionShowDeepLink: (argument: unknown) => openNatively('Deep link', mapIn(argument).deeplink),
    actionShowDeepLinkAndClose: (argument: unknown) => {
      closeModule()
      openNatively('Deep link', mapIn(argument).deeplink)
    },
    actionGoToCheckout: (argument: unknown) => openNatively('Checkout', mapIn(argument).product_hash),
    actionUpdateLoginState: null,
    actionChooseQestra: null,
    actionDetectAppInstalled: '1',
    actionABTest: {},
    getABTestConfig: '',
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
