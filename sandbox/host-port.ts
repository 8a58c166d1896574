import { tryParseJson, writeJson } from '@/platform/json/json'
import { isJsonObject, type JsonObject } from '@/platform/json/json-object'
import { logEntry } from './log'

/** What the host answers, by channel and method: a value, or a function of the call's argument. */
export type Answers = Record<string, Record<string, unknown>>

/** Answers the module's calls on a port, and calls the module. */
export function serveHost(first: MessagePort, answers: Answers) {
  let port = first
  const waiting = new Map<unknown, (answer: unknown) => void>()
  let count = 0
  const send = (message: JsonObject) => port.postMessage(writeJson(message))

  const hear = async ({ data }: MessageEvent) => {
    const message = tryParseJson(data)
    if (!isJsonObject(message)) return
    const { id, channel, method, argument, answer } = message
    if (answer !== undefined) return waiting.get(id)?.(answer)
    const done = logEntry({
      kind: 'module calls host',
      method: String(method),
      to: String(channel),
      sent: argument,
    })
    const given = await answerTo(answers[String(channel)]?.[String(method)], argument)
    send({ id, channel, method, answer: given })
    done(outcomeOf(given))
  }

  const connect = (next: MessagePort) => {
    port = next
    port.onmessage = hear
  }
  connect(first)

  return {
    /** Speaks through another port from now on: the module was loaded anew. It gets the answers that are still to come. */
    connect,
    async call(channel: string, method: string, argument: unknown): Promise<void> {
      const done = logEntry({ kind: 'host calls module', method, to: channel, sent: argument })
      const id = `host-${++count}`
      send({ id, channel, method, argument: argument ?? null })
      done(outcomeOf(await new Promise((resolve) => waiting.set(id, resolve))))
    },
  }
}

async function answerTo(given: unknown, argument: unknown): Promise<JsonObject> {
  if (given === undefined) return { notImplemented: true }
  try {
    return { value: (typeof given === 'function' ? await given(argument) : given) ?? null }
  } catch (error) {
    return { error: { code: 'error', message: String(error), details: null } }
  }
}

function outcomeOf(answer: unknown) {
  if (!isJsonObject(answer) || answer.notImplemented) return { label: 'not implemented', isFault: true }
  if (answer.error) return { label: 'error', isFault: true, got: answer.error }
  return { label: 'ok', got: answer.value }
}
