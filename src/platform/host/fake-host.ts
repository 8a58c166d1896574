import { parseJson, writeJson } from '../json/json'
import type { JsonObject } from '../json/json-object'
import { readMap } from '../json/readers'
import { connectHost, disconnectHost } from './host'

type Answers = Record<string, unknown | ((argument: unknown) => unknown)>

/**
 * A host for tests: it answers the given methods by channel, doesn't know the others, and keeps what it was
 * asked. A function may throw; the module then gets the host's error.
 */
export function fakeHost(channels: Record<string, Answers> = {}) {
  disconnectHost()
  const { port1, port2 } = new MessageChannel()
  const calls: { channel: string; method: string; argument: unknown }[] = []
  const replies = new Map<unknown, (answer: unknown) => void>()
  let count = 0
  const send = (message: JsonObject) => port1.postMessage(writeJson(message))

  port1.onmessage = async ({ data }) => {
    const { id, channel, method, argument, answer } = readMap(parseJson(data))
    if (answer) return replies.get(id)?.(answer)
    const call = { channel: String(channel), method: String(method), argument }
    calls.push(call)
    send({ id, channel, method, answer: await answerTo(call) })
  }
  connectHost(port2)

  const answerTo = async ({ channel, method, argument }: (typeof calls)[number]) => {
    const given = channels[channel]
    if (!given || !(method in given)) return { notImplemented: true }
    const answer = given[method]
    try {
      return { value: (typeof answer === 'function' ? await answer(argument) : answer) ?? null }
    } catch (error) {
      return { error: { code: 'error', message: String(error), details: null } }
    }
  }

  return {
    calls,
    /** The arguments of every call of one method. */
    callsOf: (method: string) => calls.filter((call) => call.method === method).map((call) => call.argument),
    /** Calls the module, as the native app does; completes with its answer. */
    call(channel: string, method: string, argument?: unknown): Promise<unknown> {
      const id = `host-${++count}`
      send({ id, channel, method, argument })
      return new Promise((resolve) => replies.set(id, resolve))
    },
    /** Answers a call that was made before the module was loaded anew. */
    answerLate: (channel: string, method: string, value: unknown) =>
      send({ id: 'earlier-1', channel, method, answer: { value } }),
    close: () => port1.close(),
  }
}

export type FakeHost = ReturnType<typeof fakeHost>
