import { channel } from '../host/host'
import { isJsonObject } from '../json/json-object'
import { readText } from '../json/readers'
import { answerOrReturn } from '../navigation/answer-or-silence'

declare module '../host/contract' {
  interface HostCalls {
    /** Lets the user pick one number of the phone's own book; null when they pick none. */
    '/contacts pick'(): { name: string; phone: string } | null
  }
}

const native = channel('/contacts')

/** Somebody from the phone's own book. It needs the permission for contacts. */
export async function pickContact(): Promise<{ name: string; phone: string } | undefined> {
  // An app may tell only of who has picked somebody.
  const answer = await answerOrReturn(native.call('pick'))
  if (!answer?.ok || !isJsonObject(answer.value)) return undefined
  const { name, phone } = answer.value
  return { name: readText(name), phone: readText(phone) }
}
