import type { CallOptions } from '@/platform/host/contract'
import { channel, inPassing } from '@/platform/host/host'
import { isJsonObject } from '@/platform/json/json-object'
import { readText } from '@/platform/json/readers'
import { flavor } from '@/platform/settings/environment'
import { walletServices } from './wallet-services'

/*
 * What the app does for the wallet's requests: it keeps the keys, and puts requests into the envelopes that the services
 * want. Nothing of that is known here.
 */

declare module '@/platform/host/contract' {
  interface HostCalls {
    /** First: forgets the keys of the wallet's mobile interface; the next request agrees on new ones. */
    '/channel/tirsel.plugin crypto:reset'(): void
    /**
     * First: puts a request to the wallet's mobile interface into its envelope. The body is JSON, null when there is none; the
     * answer holds what to send in its place, and the headers that go with it.
     */
    '/channel/tirsel.plugin crypto:seal'(argument: RequestToSeal): SealedRequest
    /** First: takes the answer's text out of the envelope. */
    '/channel/tirsel.plugin crypto:open'(argument: { text: string }): string
    /** First: as "crypto:reset", for the wallet's other services. */
    '/channel/tirsel.plugin crypto2:reset'(): void
    /** First: as "crypto:seal". */
    '/channel/tirsel.plugin crypto2:seal'(argument: RequestToSeal): SealedRequest
    /** First: as "crypto:open". */
    '/channel/tirsel.plugin crypto2:open'(argument: { text: string }): string
    '/channel/tirsel.plugin init'(argument: { endpoint: string; is_test: boolean }): void
    /** First: the id by which the wallet's services know this device. */
    '/channel/tirsel.plugin device:getInstanceId'(): string
    /** The phone's own address in its network. */
    '/channel/tirsel.plugin device:getClientIP'(): string
    /** The wallet draws below the status bar, until it is left. */
    '/channel/tirsel.plugin utils:makeStatusBarTranslucent'(): void
    '/channel/tirsel.plugin utils:restoreStatusBar'(): void
  }
}

export interface RequestToSeal {
  address: string
  method: string
  body: string | null
}

export interface SealedRequest {
  body: string | null
  headers?: Record<string, string>
}

/** The app's two engines for envelopes. */
export type Envelope = 'crypto' | 'crypto2'

const plugin = channel('/channel/tirsel.plugin')

/** The buyer sees the wallet load meanwhile. */
const starts: CallOptions = { timeLimit: 10_000 }
/** The app may have to agree on keys first, which takes requests of its own. */
const seals: CallOptions = { timeLimit: 30_000 }

/** The id of this device; empty until `bridgeReady`. */
export const deviceId = (): string => id

/** Whether the app has made the wallet's requests possible. A start that failed is tried again by the next who asks. */
export function bridgeReady(): Promise<boolean> {
  starting ??= start().then((isReady) => {
    if (!isReady) starting = undefined
    return isReady
  })
  return starting
}

/** For a new visit: the keys of the last one hold no longer. */
export function restartBridge(): Promise<boolean> {
  starting = undefined
  return bridgeReady()
}

let starting: Promise<boolean> | undefined
let id = ''

async function start(): Promise<boolean> {
  const endpoint = walletServices.mobile()
  const resets = await resetKeys()
  if (!resets.every(({ ok }) => ok)) return false
  await plugin.call('init', { endpoint, is_test: flavor.state === 'test' }, inPassing)
  const answer = await plugin.call('device:getInstanceId', null, starts)
  id ||= answer.ok ? readText(answer.value) : ''
  return id !== ''
}

/** Signed requests hold it; empty where the app doesn't tell. */
export async function clientIp(): Promise<string> {
  const answer = await plugin.call('device:getClientIP', null, inPassing)
  return answer.ok ? readText(answer.value) : ''
}

/** Whether the wallet's pages may draw below the status bar. Nothing depends on it. */
export const drawBelowStatusBar = (may: boolean): void =>
  void plugin.call(may ? 'utils:makeStatusBarTranslucent' : 'utils:restoreStatusBar')

/** After new tokens, the old keys hold no longer either. */
export const resetKeys = () =>
  Promise.all([plugin.call('crypto:reset', null, starts), plugin.call('crypto2:reset', null, starts)])

/** Nothing when the app can't seal it: such a request must not leave. */
export async function seal(envelope: Envelope, request: RequestToSeal): Promise<SealedRequest | undefined> {
  const answer = await plugin.call(`${envelope}:seal`, request, seals)
  if (!answer.ok || !isJsonObject(answer.value)) return undefined
  const { body, headers } = answer.value
  const values = Object.entries(isJsonObject(headers) ? headers : {})
  return {
    body: typeof body === 'string' ? body : null,
    headers: Object.fromEntries(values.map(([name, value]) => [name, readText(value)])),
  }
}

export async function unseal(envelope: Envelope, text: string): Promise<string | undefined> {
  const answer = await plugin.call(`${envelope}:open`, { text }, seals)
  return answer.ok && typeof answer.value === 'string' ? answer.value : undefined
}
