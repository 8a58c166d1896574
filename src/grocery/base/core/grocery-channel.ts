import { mainChannel } from '@/common/session/main-channel'
import { session } from '@/common/session/session'
import { askForUser } from '@/common/session/take-user'
import type { CallOf } from '@/platform/host/contract'
import { channel, type HostAnswer, inPassing } from '@/platform/host/host'
import { entriesOf, isJsonObject, type JsonObject } from '@/platform/json/json-object'
import { parseReal, readText } from '@/platform/json/readers'
import { mayOpen } from '@/platform/navigation/address'
import { answerOrReturn } from '@/platform/navigation/answer-or-silence'
import { orderSourceOf } from './order-source'

/*
 * What the grocery asks of the native app. Every call answers something usable: a host that lacks a method, or fails in
 * it, counts as having nothing to tell.
 */

declare module '@/platform/host/contract' {
  interface HostCalls {
    /** First: the signed-in user as JSON; an empty text when there is none. */
    '/channel/og actionGetUserInfo'(): string | JsonObject
    /** First: shows the app's login, with this text on its closing button. True when the buyer is signed in. */
    '/channel/og actionLoginEvent'(argument: [{ deeplink: string }]): boolean | null
    '/channel/og actionLogOut'(): { logout_result: 'true' | 'false' }
    '/channel/og isUserTokenExpire'(argument: [object]): { is_expire: boolean }
    '/channel/og actionTrackingUserProperties'(argument: [{ params: JsonObject }]): void
    '/channel/og actionUpdateUserBirthdayFlag'(argument: [{ should_update_dob: boolean }]): void
    /** 1 is a man, 2 a woman. */
    '/channel/og actionUpdateUserGender'(argument: [{ gender: number }]): void
    /** Opens the app's page for the buyer's name or picture. */
    '/channel/og actionGotoUpdateUserInfo'(argument: [{ type: 'info' | 'avatar' }]): void
    /** Shows terms, whose texts come from a service. */
    '/channel/og showTermConditionDialog'(argument: [JsonObject]): { is_agree: boolean }

    '/channel/og actionChooseGrelbyStation'(argument: [{ grelby_station_info: JsonObject }]): void
    '/channel/og getCurrentAddress'(argument: [{ lat: number; long: number }]): { current_address?: string }

    '/channel/main getABTestConfig'(): string
    '/channel/main getMobileCarrier'(): string
    /** Each becomes a header of the grocery's requests, which its services have to allow. */
    '/channel/main getDeviceInfoPlus'(): Readonly<Record<string, string>>
    '/channel/og actionCheckLatestVersion'(): {
      current_app_version: string | undefined
      is_latest_app_version: '0' | '1'
    }
    /** Opens the app's page in the store. */
    '/channel/og actionGoToStore'(): void
    '/channel/og actionScanQRCode'(argument: [object]): void
    /** Leaves the grocery for the marketplace's home. */
    '/channel/og backToHomeC2C'(): void
    /** The buyer sees the grocery. */
    '/channel/og actionSwitchedToOG'(argument: [{ switched_to_og: boolean }]): void
    '/channel/main blockPhysicalBackButton'(argument: [{ is_block: boolean }]): void
    /** First: opens a link that isn't the grocery's. */
    '/channel/main actionShowDeepLink'(argument: [{ deeplink: string }]): void

    /** When the buyer was last asked to allow notifications, in seconds since 1970. */
    '/channel/og actionSetTimeRemindNotification'(argument: [{ time_remind_notification: string }]): void
    '/channel/og actionGetTimeRemindNotification'(): { time_remind_notification: string }
    '/channel/og actionRequestNotificationPermission'(): { is_requested_permission: boolean }
    '/channel/og getChatBotGrelbyUnread'(argument: [object]): { unread_number: number | string }
    /** Where the buyer came from: "1.utmcsr=zorvo|utmcmd=app". */
    '/channel/og getTrackingOrderSource'(argument: [object]): { cookie_order_source: string }
  }
}

export const groceryChannel = channel('/channel/og')

// The buyer

/** What the host says of the signed-in user: null for nobody, undefined when it doesn't tell within a moment. */
export async function actionGetUserInfo(): Promise<unknown> {
  const answer = await groceryChannel.call('actionGetUserInfo', null, inPassing)
  return answer.ok ? (answer.value ?? null) : undefined
}

/** Shows the app's login. Undefined when the buyer has left it without an answer. */
export async function showLogin(): Promise<boolean | undefined> {
  // The app shows the text on the button that closes its login.
  const asked = groceryChannel.call('actionLoginEvent', [{ deeplink: 'Hiện chưa có nhu cầu sử dụng' }])
  const answer = await answerOrReturn(asked)
  if (!answer) {
    // They may be reading a code in another application, and sign in yet.
    void asked.then((late) => late.ok && late.value === true && askForUser(actionGetUserInfo))
    return undefined
  }
  if (!answer.ok) return false
  return typeof answer.value === 'boolean' ? answer.value : undefined
}

export async function actionLogOut(): Promise<boolean> {
  const asked = groceryChannel.call('actionLogOut', null, { timeLimit: 10_000 })
  return (await mapOf(asked)).logout_result === 'true'
}

export async function isUserTokenExpire(): Promise<boolean> {
  if (!session.user.state?.accessToken) return false
  return (await mapOf(groceryChannel.call('isUserTokenExpire', [{}], inPassing))).is_expire === true
}

/** Tells analytics who the buyer is. */
export const actionTrackingUserProperties = (params: JsonObject) =>
  tell('actionTrackingUserProperties', [{ params }])

/** The host stops asking for the date of birth. */
export const actionUpdateBirthdayFlag = () =>
  tell('actionUpdateUserBirthdayFlag', [{ should_update_dob: false }])

export const actionUpdateUserGender = (gender: number) => tell('actionUpdateUserGender', [{ gender }])

export const actionGotoUpdateUserInfo = (type: 'info' | 'avatar') =>
  tell('actionGotoUpdateUserInfo', [{ type }])

/** Shows the terms that the server sent; the answer tells whether the buyer agreed. */
export const showTermConditionDialog = (params: JsonObject) =>
  mapOf(groceryChannel.call('showTermConditionDialog', [params]))

// The place

export const actionChooseStation = (station: JsonObject) =>
  tell('actionChooseGrelbyStation', [{ grelby_station_info: station }])

/** The address of a position as one line of text; empty when nobody knows it. */
export async function getCurrentAddress(lat: number, long: number): Promise<string> {
  const asked = groceryChannel.call('getCurrentAddress', [{ lat, long }], { timeLimit: 10_000 })
  return readText((await mapOf(asked)).current_address)
}

// The app

export const getABTestConfig = () => textOf(mainChannel.call('getABTestConfig'))
export const getMobileCarrier = () => textOf(mainChannel.call('getMobileCarrier'))

export async function getDeviceInfoPlus(): Promise<Record<string, string>> {
  const device = await mapOf(mainChannel.call('getDeviceInfoPlus'))
  return Object.fromEntries(entriesOf(device).map(([key, value]) => [key, readText(value)]))
}

/** The installed version and whether the store has a newer one; nothing when the host can't tell. */
export async function actionCheckIfAppVersionIsLatest(): Promise<
  { currentVersion: string; isLatest: boolean } | undefined
> {
  const answer = await answerOf(groceryChannel.call('actionCheckLatestVersion', null, inPassing))
  if (!isJsonObject(answer)) return undefined
  return {
    currentVersion: readText(answer.current_app_version),
    isLatest: answer.is_latest_app_version === '1',
  }
}

/** Opens the app's page in the store. */
export const actionGotoStore = () => tell('actionGoToStore')

export const scanQRCode = () => tell('actionScanQRCode', [{}])

/** Leaves the grocery for the marketplace's home. */
export const backToHomeC2C = () => tell('backToHomeC2C')

/** Tells the host that the buyer sees the grocery. */
export const switchedToOG = () => tell('actionSwitchedToOG', [{ switched_to_og: true }])

export async function setPhysicalBackButtonBlocking(isBlock: boolean): Promise<void> {
  await mainChannel.call('blockPhysicalBackButton', [{ is_block: isBlock }])
}

/** Lets the app open a link that isn't the grocery's. One that nothing may open is dropped. */
export async function goToInternalDeepLink(url: string): Promise<void> {
  if (mayOpen(url)) await mainChannel.call('actionShowDeepLink', [{ deeplink: url }])
}

// Messages

/** Keeps when the buyer was last asked to allow notifications, in seconds since 1970. */
export const actionSetTimeRemindNotification = (seconds: number) =>
  tell('actionSetTimeRemindNotification', [{ time_remind_notification: String(seconds) }])

export async function actionGetTimeRemindNotification(): Promise<number> {
  const asked = groceryChannel.call('actionGetTimeRemindNotification', null, inPassing)
  const { time_remind_notification } = await mapOf(asked)
  return Math.ceil(parseReal(readText(time_remind_notification)) ?? 0)
}

/** True when the buyer has been asked for the permission. */
export async function actionRequestNotificationPermission(): Promise<boolean> {
  const answer = await mapOf(groceryChannel.call('actionRequestNotificationPermission'))
  return answer.is_requested_permission === true
}

/** How many messages of the grocery's chat the buyer hasn't read. */
export async function getChatBotGrelbyUnread(): Promise<number> {
  if (!session.user.state?.accessToken) return 0
  const { unread_number } = await mapOf(groceryChannel.call('getChatBotGrelbyUnread', [{}]))
  return parseReal(readText(unread_number)) ?? 0
}

// Where the buyer came from

export async function getTrackingOrderSource(): Promise<string> {
  const asked = groceryChannel.call('getTrackingOrderSource', [{}], inPassing)
  return readText((await mapOf(asked)).cookie_order_source)
}

/** The same as parameters of analytics events. */
export async function getTrackingOrderSourceMap(): Promise<Record<string, string>> {
  return orderSourceOf(await getTrackingOrderSource())
}

async function answerOf(call: Promise<HostAnswer>): Promise<unknown> {
  const answer = await call
  return answer.ok ? answer.value : undefined
}

async function mapOf(call: Promise<HostAnswer>): Promise<JsonObject> {
  const answer = await answerOf(call)
  return isJsonObject(answer) ? answer : {}
}

async function textOf(call: Promise<HostAnswer>): Promise<string> {
  const answer = await answerOf(call)
  return typeof answer === 'string' ? answer : ''
}

async function tell(...call: CallOf<'/channel/og'>): Promise<void> {
  await groceryChannel.call(...call)
}
