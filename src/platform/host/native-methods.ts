import type { JsonObject } from '../json/json-object'
import { mayOpen } from '../navigation/address'
import { rootNavigator } from '../navigation/navigator'
import type { Route } from '../navigation/route'
import { baseAddress } from '../settings/environment'
import { Signal } from '../state/signal'
import type { CallOf } from './contract'
import { channel, type HostAnswer, inPassing } from './host'

/*
 * What every shopping wing asks of the host. A host that lacks a method breaks no screen: the answer is then
 * undefined.
 */

declare module './contract' {
  interface HostCalls {
    /** First: takes the module away. */
    '/native actionCloseScreen'(argument: [{ animated: boolean }]): void
    '/native actionGetUDID'(): string
    /** First: the signed-in user as JSON, `{}` or an empty text when there is none. */
    '/native actionGetUserInfo'(): string | JsonObject
    /** First: shows the app's login. True when the user is signed in afterwards. */
    '/native actionLoginEvent'(argument: [{ screenName: string }]): boolean
    /** First: opens one of the app's own screens, or what else the app makes of the address. */
    '/native actionDeepLink'(argument: [{ url: string }]): void
    '/native actionOpenWebView'(argument: [{ url: string; title: string | null; menu: null }]): void
    '/native actionShare'(
      argument: [{ shareUrl: string; option: string | null; title: null; desc: null; imageLink: null }],
    ): void
    '/native actionChatWithShop'(argument: [{ merchantId: string; qeltId: string }]): void
  }
}

const native = channel('/native')

async function ask(...call: CallOf<'/native'>): Promise<unknown> {
  const answer = await native.call(...call)
  return answer.ok ? (answer.value ?? undefined) : undefined
}

/** The module is about to be closed: what waits to be sent leaves now. */
export const closing = new Signal()

/** Tells later whether the buyer has left the module since: nothing may open over the app for them then. */
export function thisVisit(): () => boolean {
  const own = visits
  return () => own === visits
}
let visits = 0
closing.listen(() => void visits++)

/** Leaves the module by a call of the app's. When the app can't do it, the buyer is still here. */
export async function leaveBy(call: () => Promise<HostAnswer>): Promise<void> {
  if (isSecondTap('')) return
  closing.send()
  const answer = await call()
  if (answer.ok) return
  visits--
  lastTap = undefined
}

/**
 * Whether the same page has asked the app for the same a moment ago: for another screen or, without a target, to take the
 * module away. That takes the app a while, and two quick taps are meant once.
 */
export function isSecondTap(target: string): boolean {
  const tap = { target, page: rootNavigator.top, at: performance.now() }
  if (target === lastTap?.target && tap.page === lastTap.page && tap.at - lastTap.at < 400) return true
  lastTap = tap
  return false
}
let lastTap: { target: string; page: Route | undefined; at: number } | undefined

/** Closes the module's screen. */
export const actionCloseScreen = (animated = true): Promise<void> =>
  leaveBy(() => native.call('actionCloseScreen', [{ animated }]))

export async function actionGetUDID(): Promise<string | undefined> {
  const id = await ask('actionGetUDID')
  return typeof id === 'string' ? id : undefined
}

/** What the host says of the signed-in user: null for nobody, undefined when it doesn't tell within a moment. */
export async function actionGetZorvoUserInfo(): Promise<unknown> {
  const answer = await native.call('actionGetUserInfo', null, inPassing)
  return answer.ok ? (answer.value ?? null) : undefined
}

/** Lets the host open an address: it knows the app's other screens. One that nothing may open is dropped. */
export async function actionDeepLinkZorvo(url: string): Promise<void> {
  if (mayOpen(url)) await ask('actionDeepLink', [{ url }])
}

export async function actionOpenWebView(url: string): Promise<void> {
  if (mayOpen(url)) await ask('actionOpenWebView', [{ url, title: null, menu: null }])
}

export function actionShareZorvo(shareUrl: string, { option }: { option?: string } = {}): Promise<unknown> {
  return ask('actionShare', [{ shareUrl, option: option ?? null, title: null, desc: null, imageLink: null }])
}

export function actionChatWithShop(qeltId: string, merchantId: string): Promise<unknown> {
  return ask('actionChatWithShop', [{ merchantId, qeltId }])
}

/** True when the user is signed in afterwards. */
export async function actionLoginZorvo(screenName = ''): Promise<boolean> {
  return (await ask('actionLoginEvent', [{ screenName }])) === true
}

/** Phones are verified on the account page of the firm's site. */
export function actionVerifyPhone(): Promise<void> {
  return actionDeepLinkZorvo(`${webUrl()}thong-tin-tai-khoan`)
}

const webUrl = baseAddress('addresses.web', 'https://{env}zorvo.example/')
