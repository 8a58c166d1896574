import { tryParseJson, writeJson } from '../json/json'
import { isJsonObject, type JsonObject } from '../json/json-object'
import { reportError } from '../report/report-error'
import { fail, ok, type Result } from '../result/result'
import { Signal, type Unsubscribe } from '../state/signal'

/** Why the host didn't do what it was asked for. Most screens go on without it. */
export type HostFailure =
  { kind: 'notImplemented' } | { kind: 'hostError'; code: string; message: string; details: unknown }

export type HostAnswer = Result<unknown, HostFailure>

type Listener = (argument: unknown) => unknown

/** One of the named channels between the module and the native app that shows it. */
export interface Channel {
  /** Calls reach the host in their order; an answer may take minutes. */
  call(method: string, argument?: unknown): Promise<HostAnswer>
  /**
   * Hears what the host calls. All listeners of a method are called; the host gets the first answer that isn't
   * undefined, null when there is none, and "not implemented" when nobody listens.
   */
  listen(method: string, listener: Listener): Unsubscribe
}

export function channel(name: string): Channel {
  return {
    call: (method, argument = null) => call(name, method, argument),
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

/**
 * An answer whose call nobody here made: the module was loaded anew while the host was busy, for instance with a
 * payment.
 */
export const unclaimedAnswers = new Signal<{ channel: string; method: string; answer: HostAnswer }>()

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
    if (!isJsonObject(message)) return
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
  listeners.clear()
}

let port: MessagePort | undefined
const waiting: string[] = []
const calls = new Map<string, (answer: HostAnswer) => void>()
const listeners = new Map<string, readonly Listener[]>()

// Distinct for every load of the module, so that a late answer can't be taken for another's.
const session = Math.random().toString(36).slice(2)
let count = 0

function send(message: JsonObject): void {
  // Text, as Android's ports carry nothing else.
  const text = writeJson(message)
  if (port) port.postMessage(text)
  else waiting.push(text)
}

function call(name: string, method: string, argument: unknown): Promise<HostAnswer> {
  const id = `${session}-${++count}`
  return new Promise((resolve) => {
    calls.set(id, resolve)
    send({ id, channel: name, method, argument })
  })
}

function receiveAnswer({ id, channel, method, answer }: JsonObject): void {
  const result = readAnswer(answer)
  const resolve = calls.get(String(id))
  if (resolve) {
    calls.delete(String(id))
    resolve(result)
  } else unclaimedAnswers.send({ channel: String(channel), method: String(method), answer: result })
}

function readAnswer(answer: unknown): HostAnswer {
  if (!isJsonObject(answer)) return fail({ kind: 'notImplemented' })
  if (isJsonObject(answer.error)) {
    const { code, message, details } = answer.error
    return fail({ kind: 'hostError', code: String(code ?? ''), message: String(message ?? ''), details })
  }
  return 'value' in answer ? ok(answer.value) : fail({ kind: 'notImplemented' })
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
