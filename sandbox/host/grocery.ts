/*
 * Answers the grocery's calls about the user, the station, the app's version and reminders, and
 * opens the wallet for the router. What must outlast a call is kept in hostState, which the other
 * channels read too, apart from the reminder's time, which only this module knows.
 */
import type { HostAnswers } from '@/platform/host/contract'
import { closeModule, hostState, openNatively, signIn } from '../host-state'
import { openWallet } from '../opened-wallet'

let reminded = ''

export default {
  '/channel/og': {
    // The user goes over as JSON text, and nobody signed in as an empty text rather than null.
    actionGetUserInfo: () => (hostState.state.user ? JSON.stringify(hostState.state.user) : ''),
    actionLoginEvent: signIn,
    actionVerifyOTP: true,
    actionLogOut: () => {
      hostState.update((state) => ({ ...state, user: undefined }))
      return { logout_result: 'true' }
    },
    isUserTokenExpire: { is_expire: false },
    actionTrackingUserProperties: null,
    // Takes the user out of the state to change one flag; with nobody signed in, undefined is kept
    // instead of a record with just the flag.
    actionUpdateUserBirthdayFlag: () =>
      hostState.update(({ user, ...state }) => ({
        ...state,
        user: user && { ...user, should_update_dob: 'false' },
      })),
    actionUpdateUserGender: null,
    actionGotoUpdateUserInfo: ([{ type }]) => openNatively('Account', type),
    showTermConditionDialog: { is_agree: true },

    actionChooseGrelbyStation: ([{ grelby_station_info: station }]) => {
      // The state holds texts only, so a distance of 650 becomes '650' and null an empty text. The
      // new station replaces the old one whole: fields it lacks are gone, and its lat and lng
      // become the phone's position.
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

    actionSetTimeRemindNotification: ([{ time_remind_notification }]) => {
      reminded = time_remind_notification
    },
    actionGetTimeRemindNotification: () => ({ time_remind_notification: reminded }),
    // The flag is read before it is cleared, so a request for guidance is answered with true once
    // and with false from then on, until something sets it again.
    actionTakeNotificationGuidance: () => {
      const isWanted = hostState.state.explainsNotifications
      hostState.update((state) => ({ ...state, explainsNotifications: false }))
      return isWanted
    },
    actionRequestNotificationPermission: { is_requested_permission: true },
    getChatBotGrelbyUnread: { unread_number: 2 },
    getTrackingOrderSource: { cookie_order_source: '1.utmcsr=zorvo|utmcmd=app' },
    actionTrackingTolmiOG: null,
    actionTrackingTolmiOGNow: null,
  },
  '/channel/router': {
    actionGoToTirsel: ([{ params }]) => openWallet(params) as Promise<object | null>,
  },
} satisfies HostAnswers
