import { setting } from '@/platform/settings/setting'
import { type HostAnswers, mapIn } from '../host-port'
import { closeModule, hostState, openNatively, signIn } from '../host-state'

let reminded = ''

export default {
  [setting('channels.grocery', '/channel/og')]: {
    actionGetUserInfo: () => (hostState.state.user ? JSON.stringify(hostState.state.user) : ''),
    actionLoginEvent: signIn,
    actionVerifyOTP: true,
    actionLogOut: () => {
      hostState.update((state) => ({ ...state, user: undefined }))
      return { logout_result: 'true' }
    },
    isUserTokenExpire: { is_expire: false },
    actionTrackingUserProperties: null,
    actionUpdateUserBirthdayFlag: () =>
      hostState.update(({ user, ...state }) => ({
        ...state,
        user: user && { ...user, should_update_dob: 'false' },
      })),
    actionUpdateUserGender: null,
    actionGotoUpdateUserInfo: (argument: unknown) => openNatively('Account', mapIn(argument).type),
    showTermConditionDialog: { is_agree: true },

    actionChooseGrelbyStation: (argument: unknown) => {
      const station = mapIn(mapIn(argument).grelby_station_info)
      const texts = Object.entries(station).map(([key, value]) => [key, String(value ?? '')])
      hostState.update((state) => ({ ...state, grelbyStation: Object.fromEntries(texts) }))
    },
    getCurrentAddress: { current_address: '214 Kim Mã, Ba Đình, Hà Nội' },

    actionCheckLatestVersion: () => ({
      current_app_version: hostState.state.device.appVersion,
      is_latest_app_version: '1',
    }),
    actionGoToStore: () => openNatively('Store', ''),
    actionScanQRCode: () => openNatively('Scanner', ''),
    backToHomeC2C: closeModule,
    actionSwitchedToOG: null,

    actionSetTimeRemindNotification: (argument: unknown) => {
      reminded = String(mapIn(argument).time_remind_notification)
    },
    actionGetTimeRemindNotification: () => ({ time_remind_notification: reminded }),
    actionRequestNotificationPermission: { is_requested_permission: true },
    getChatBotGrelbyUnread: { unread_number: 2 },
    getTrackingOrderSource: { cookie_order_source: '1.utmcsr=zorvo|utmcmd=app' },
    actionTrackingTolmiOG: null,
    actionTrackingTolmiOGNow: null,
  },
  [setting('channels.router', '/channel/router')]: {
    actionGoToTirsel: (argument: unknown) => {
      openNatively('E-wallet', JSON.stringify(mapIn(argument).params))
      return { error_code: '1' }
    },
  },
} satisfies HostAnswers
