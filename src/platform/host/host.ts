import { tryParseJson, writeJson } from '../json/json'
import { isJsonObject, type JsonObject } from '../json/json-object'
import { reportError } from '../report/report-error'
import { fail, ok, type Result } from '../result/result'
import { setting } from '../settings/setting'
import { Signal, tell, type Unsubscribe } from '../state/signal'
import type { CallOf, CallOptions, ChannelName, ToldBy } from './contract'

/** Why the host didn't do what it was asked for. Most screens go on without it. */
export type HostFailure =
  | { kind: 'notImplemented' }
  /** The code "timeout" is ours: there was no answer within the call's time limit. One that comes later is dropped. */
  | { kind: 'hostError'; code: string; message: string; details: unknown }

export type HostAnswer = Result<unknown, HostFailure>

type Listener = (argument: unknown) => unknown

/** One of the named channels between the module and the native app that shows it. */
export interface Channel<Name extends string> {
  /** Calls reach the host in their order. Its answer is whatever a host says: read it as one does a service's. */
  call(...call: CallOf<Name>): Promise<HostAnswer>
  /**
   * Hears what the host calls. All listeners of a method are called; the host gets the first answer that isn't
   * undefined, null when there is none, and "not implemented" when nobody listens.
   */
  listen(method: ToldBy<Name>, listener: Listener): Unsubscribe
}

/** A channel whose methods are known only when the module runs. */
export interface AnyChannel {
  call(method: string, argument?: unknown, options?: CallOptions): Promise<HostAnswer>
  listen(method: string, listener: Listener): Unsubscribe
}

export function channel<Name extends ChannelName>(name: Name): Channel<Name>
export function channel(name: ChannelName): AnyChannel {
  return anyChannel(channelName(name))
}

/** For calls that show the buyer nothing while something waits for their answer. */
export const inPassing: CallOptions = { timeLimit: 3000 }

/** What the firm's own app calls a channel. */
export const channelName = (name: ChannelName): string => setting(`channel ${name}`, name)

export function anyChannel(name: string): AnyChannel {
  return {
    call: (method, argument = null, options = {}) => call(name, method, argument, options),
    listen: (method, listener) => {
      const key = `${name} ${method}`
      const own: Listener = (argument) => listener(argument)
      listeners.set(key, [...(listeners.get(key) ?? []), own])
      return () => {
        const others = (listeners.get(key) ?? []).filter((other) => other !== own)
        if (others.length > 0) listeners.set(key, others)
        else listeners.delete(key)
      }
    },
  }
}

/** An answer whose call nobody here made. */
export interface UnclaimedAnswer {
  channel: string
  method: string
  answer: HostAnswer
}

/**
 * Answers to calls that were made before the module was loaded anew, while the host was busy with a payment for
 * instance. They come before any wing is there: who listens later hears of them as well.
 */
export const unclaimedAnswers = {
  listen(listener: (answer: UnclaimedAnswer) => void): Unsubscribe {
    for (const answer of unclaimed) tell(listener, answer)
    return unclaimedAnswer.listen(listener)
  },
}

/**
 * Waits for the host's message port: a window message whose data is "zorvo-host". Calls made before are sent then.
 *
 * Whoever holds the port gets the buyer's tokens, so it is taken only from the native side, from this page, and from
 * a page of our own around it.
 */
export function awaitHost(): void {
  addEventListener('message', ({ data, origin, source, ports: [offered] }) => {
    const isNative = source === null && origin === ''
    const isOurs = source === window || (source === parent && origin === location.origin)
    if (data === 'zorvo-host' && offered && (isNative || isOurs)) connectHost(offered)
  })
}

/** Speaks through this port from now on. */
export function connectHost(next: MessagePort): void {
  port?.close()
  port = next
  port.onmessage = ({ data }) => {
    const message = typeof data === 'string' ? tryParseJson(data) : undefined
    if (!isJsonObject(message)) return console.warn('The app has sent a message that is no JSON object')
    if (message.answer !== undefined) receiveAnswer(message)
    else if (message.method !== undefined) void receiveCall(message)
  }
  for (const text of waiting.splice(0)) port.postMessage(text)
}

/** Forgets the host, its calls and all listeners: for tests. */
export function disconnectHost(): void {
  port?.close()
  port = undefined
  waiting.length = 0
  calls.clear()
  unclaimed.length = 0
  listeners.clear()
}

let port: MessagePort | undefined
const waiting: string[] = []
const calls = new Map<string, (answer: HostAnswer) => void>()
const listeners = new Map<string, readonly Listener[]>()
const unclaimed: UnclaimedAnswer[] = []
const unclaimedAnswer = new Signal<UnclaimedAnswer>()

// Distinct for every load of the module, so that a late answer can't be taken for another's.
const session = Math.random().toString(36).slice(2)
let count = 0

function send(message: JsonObject): void {
  // Text, as Android's ports carry nothing else.
  const text = writeJson(message)
  if (port) port.postMessage(text)
  else waiting.push(text)
}

function call(
  name: string,
  method: string,
  argument: unknown,
  { timeLimit }: CallOptions,
): Promise<HostAnswer> {
  const id = `${session}-${++count}`
  return new Promise((resolve) => {
    calls.set(id, resolve)
    send({ id, channel: name, method, argument })
    if (timeLimit === undefined) return
    setTimeout(() => {
      if (!calls.has(id)) return
      const message = `No answer within ${timeLimit} ms`
      warn(name, method, message)
      resolve(fail({ kind: 'hostError', code: 'timeout', message, details: undefined }))
    }, timeLimit)
  })
}

/** Tells the app's developer of an answer that the module can go on without, once for each call. */
function warn(channel: unknown, method: unknown, message: string): void {
  const text = `${channel} ${method}: ${message}`
  if (warnings.has(text)) return
  warnings.add(text)
  console.warn(text)
}

const warnings = new Set<string>()

function receiveAnswer({ id, channel, method, answer }: JsonObject): void {
  const result = readAnswer(answer)
  if (!result.ok) warn(channel, method, faultOf(result.failure, answer))
  const resolve = calls.get(String(id))
  if (resolve) {
    calls.delete(String(id))
    resolve(result)
    return
  }
  const late = { channel: String(channel), method: String(method), answer: result }
  unclaimed.push(late)
  unclaimedAnswer.send(late)
}

function readAnswer(answer: unknown): HostAnswer {
  if (!isJsonObject(answer)) return fail({ kind: 'notImplemented' })
  if (isJsonObject(answer.error)) {
    const { code, message, details } = answer.error
    return fail({ kind: 'hostError', code: String(code ?? ''), message: String(message ?? ''), details })
  }
  return 'value' in answer ? ok(answer.value) : fail({ kind: 'notImplemented' })
}

function faultOf(failure: HostFailure, answer: unknown): string {
  if (failure.kind === 'hostError') return `The app answers with the error "${failure.code}"`
  const isTold = isJsonObject(answer) && answer.notImplemented === true
  return isTold ? "The app doesn't know this call" : 'The answer has neither "value" nor "error"'
}

async function receiveCall({ id, channel, method, argument }: JsonObject): Promise<void> {
  const found = listeners.get(`${channel} ${method}`) ?? []
  const reply = (answer: JsonObject) => send({ id, channel, method, answer })
  if (found.length === 0) return reply({ notImplemented: true })
  const answers = await Promise.allSettled(found.map(async (listener) => listener(argument)))
  const faults = answers.filter((answer) => answer.status === 'rejected').map(({ reason }) => reason)
  for (const fault of faults) reportError(fault)
  const given = answers.find((answer) => answer.status === 'fulfilled' && answer.value !== undefined)
  if (given?.status === 'fulfilled') reply({ value: given.value })
  else if (faults.length > 0) reply({ error: { code: 'error', message: String(faults[0]) } })
  else reply({ value: null })
}
