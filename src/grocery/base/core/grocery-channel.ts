import { UserInfo } from '@/common/session/host-records'
import { mainChannel } from '@/common/session/main-channel'
import { session } from '@/common/session/session'
import { type Channel, channel } from '@/platform/host/host'
import { int, text } from '@/platform/json/fields'
import { tryParseJson } from '@/platform/json/json'
import { entriesOf, isJsonObject, type JsonObject } from '@/platform/json/json-object'
import { parseReal, readText } from '@/platform/json/readers'
import { type Of, record } from '@/platform/json/record'
import { setting } from '@/platform/settings/setting'
import { orderSourceOf } from './order-source'

/*
 * What the grocery asks of the native app. Every call answers something usable: a host that lacks a method, or fails in
 * it, counts as having nothing to tell.
 */

export const groceryChannel = channel(setting('channels.grocery', '/channel/og'))
const routerChannel = channel(setting('channels.router', '/channel/router'))

// The buyer

/** The user whom the host holds as signed in; nobody when it has none. */
export async function actionGetUserInfo(): Promise<UserInfo | undefined> {
  const answer = await ask(groceryChannel, 'actionGetUserInfo')
  const user = typeof answer === 'string' ? tryParseJson(answer) : answer
  return isJsonObject(user) ? UserInfo.read(user) : undefined
}

/** Shows the app's login. Undefined when the buyer has left it without an answer. */
export const showLogin = () => askWhether('actionLoginEvent', { deeplink: notNow })

/** Lets the buyer confirm the phone number by a code. */
export const showVerifyOTP = () => askWhether('actionVerifyOTP', { deeplink: notNow })

export async function actionLogOut(): Promise<boolean> {
  return (await askForMap(groceryChannel, 'actionLogOut')).logout_result === 'true'
}

export async function isUserTokenExpire(): Promise<boolean> {
  if (!session.user.state?.accessToken) return false
  return (await askForMap(groceryChannel, 'isUserTokenExpire', {})).is_expire === true
}

/** Tells analytics who the buyer is. */
export const actionTrackingUserProperties = (params: JsonObject) =>
  tell('actionTrackingUserProperties', { params })

/** The host stops asking for the date of birth. */
export const actionUpdateBirthdayFlag = () =>
  tell('actionUpdateUserBirthdayFlag', { should_update_dob: false })

export const actionUpdateUserGender = (gender: number) => tell('actionUpdateUserGender', { gender })

export const actionGotoUpdateUserInfo = (type: 'info' | 'avatar') =>
  tell('actionGotoUpdateUserInfo', { type })

/** Shows the terms that the server sent; the answer tells whether the buyer agreed. */
export const showTermConditionDialog = (params: JsonObject) =>
  askForMap(groceryChannel, 'showTermConditionDialog', params)

// The place

export const actionChooseStation = (station: JsonObject) =>
  tell('actionChooseGrelbyStation', { grelby_station_info: station })

/** The address of a position as one line of text; empty when nobody knows it. */
export async function getCurrentAddress(lat: number, long: number): Promise<string> {
  return readText((await askForMap(groceryChannel, 'getCurrentAddress', { lat, long })).current_address)
}

// The app

/** A value of the remote configuration. */
export const getRemoteConfig = (keyName: string) => askForMap(mainChannel, 'actionABTest', { keyName })

export const getABTestConfig = () => askForText('getABTestConfig')
export const getMobileCarrier = () => askForText('getMobileCarrier')

export async function getDeviceInfoPlus(): Promise<Record<string, string>> {
  const device = await askForMap(mainChannel, 'getDeviceInfoPlus')
  return Object.fromEntries(entriesOf(device).map(([key, value]) => [key, readText(value)]))
}

/** The installed version and whether the store has a newer one; nothing when the host can't tell. */
export async function actionCheckIfAppVersionIsLatest(): Promise<
  { currentVersion: string; isLatest: boolean } | undefined
> {
  const answer = await ask(groceryChannel, 'actionCheckLatestVersion')
  if (!isJsonObject(answer)) return undefined
  return {
    currentVersion: readText(answer.current_app_version),
    isLatest: answer.is_latest_app_version === '1',
  }
}

/** Opens the app's page in the store. */
export const actionGotoStore = () => tell('actionGoToStore')

export const scanQRCode = () => tell('actionScanQRCode', {})

/** Leaves the grocery for the marketplace's home. */
export const backToHomeC2C = () => tell('backToHomeC2C')

/** Tells the host that the buyer sees the grocery. */
export const switchedToOG = () => tell('actionSwitchedToOG', { switched_to_og: true })

export async function setPhysicalBackButtonBlocking(isBlock: boolean): Promise<void> {
  await ask(mainChannel, 'blockPhysicalBackButton', { is_block: isBlock })
}

/** Lets the app open a link that isn't the grocery's. */
export async function goToInternalDeepLink(url: string): Promise<void> {
  await ask(mainChannel, 'actionShowDeepLink', { deeplink: url })
}

/** What the e-wallet tells at its end; it stays empty when the wallet couldn't be opened. */
export const TirselCallbackEntity = record({
  merchantToken: text('merchant_token'),
  orderId: text('order_id'),
  transactionId: text('transaction_id'),
  errorCode: int('error_code'),
  errorMessage: text('error_message'),
  cardOneClickId: int('card_one_click_id'),
  paymentType: int('payment_type'),
})
export type TirselCallbackEntity = Of<typeof TirselCallbackEntity>

/** Opens the e-wallet and waits until the buyer comes back. */
export async function openTirsel(params: JsonObject): Promise<TirselCallbackEntity> {
  return TirselCallbackEntity.read(await ask(routerChannel, 'actionGoToTirsel', { params }))
}

// Messages

/** Keeps when the buyer was last asked to allow notifications, in seconds since 1970. */
export const actionSetTimeRemindNotification = (seconds: number) =>
  tell('actionSetTimeRemindNotification', { time_remind_notification: String(seconds) })

export async function actionGetTimeRemindNotification(): Promise<number> {
  const { time_remind_notification } = await askForMap(groceryChannel, 'actionGetTimeRemindNotification')
  return Math.ceil(parseReal(readText(time_remind_notification)) ?? 0)
}

/** True when the buyer has been asked for the permission. */
export async function actionRequestNotificationPermission(): Promise<boolean> {
  const answer = await askForMap(groceryChannel, 'actionRequestNotificationPermission')
  return answer.is_requested_permission === true
}

/** How many messages of the grocery's chat the buyer hasn't read. */
export async function getChatBotGrelbyUnread(): Promise<number> {
  if (!session.user.state?.accessToken) return 0
  return (
    parseReal(readText((await askForMap(groceryChannel, 'getChatBotGrelbyUnread', {})).unread_number)) ?? 0
  )
}

// Where the buyer came from

export async function getTrackingOrderSource(): Promise<string> {
  return readText((await askForMap(groceryChannel, 'getTrackingOrderSource', {})).cookie_order_source)
}

/** The same as parameters of analytics events. */
export async function getTrackingOrderSourceMap(): Promise<Record<string, string>> {
  return orderSourceOf(await getTrackingOrderSource())
}

// The app shows it on the button that closes its login.
const notNow = 'Hiện chưa có nhu cầu sử dụng'

async function ask(to: Channel, method: string, argument?: object): Promise<unknown> {
  const answer = await to.call(method, argument && [argument])
  return answer.ok ? answer.value : undefined
}

async function askForMap(to: Channel, method: string, argument?: object): Promise<JsonObject> {
  const answer = await ask(to, method, argument)
  return isJsonObject(answer) ? answer : {}
}

async function askForText(method: string): Promise<string> {
  const answer = await ask(mainChannel, method)
  return typeof answer === 'string' ? answer : ''
}

async function askWhether(method: string, argument: object): Promise<boolean | undefined> {
  const answer = await groceryChannel.call(method, [argument])
  if (!answer.ok) return false
  return typeof answer.value === 'boolean' ? answer.value : undefined
}

async function tell(method: string, argument?: object): Promise<void> {
  await ask(groceryChannel, method, argument)
}
