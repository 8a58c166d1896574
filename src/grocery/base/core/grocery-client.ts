import { whileBuyerStays } from '@/common/session/buyer'
import { createClient, type Refusal } from '@/platform/http/client'
import { int, object, text } from '@/platform/json/fields'
import type { JsonObject } from '@/platform/json/json-object'
import { type Codec, type Of, record } from '@/platform/json/record'
import { fail, ok, type Result } from '@/platform/result/result'
import { groceryAddresses } from './grocery-addresses'
import { groceryHeaders } from './grocery-headers'

/** What stands around every grocery answer. */
export const GroceryEnvelope = record({
  message: text(),
  status: text(),
  code: int(),
  error: object(),
  data: object(),
})
export type GroceryEnvelope = Of<typeof GroceryEnvelope>

/** The server's "no". Screens that show what came with it read `envelope.data` or `envelope.error`. */
export interface GroceryRefusal extends Refusal {
  envelope: GroceryEnvelope
}

const settings = {
  base: groceryAddresses.OG_URL,
  headers: groceryHeaders,
  timeout: 10_000,
  around: whileBuyerStays,
}

/**
 * The client of the grocery's services: it opens their envelope and answers with its data; any other code than 1 is a
 * refusal. Calls to the second version name their `base`: `groceryAddresses.OG_URL_V2()`.
 */
export const groceryClient = createClient({ ...settings, open: opensWhen(({ code }) => code === 1) })

/** For the services that count as successful by their status, and only when they bring data. */
export const groceryStatusClient = createClient({
  ...settings,
  open: opensWhen(({ status, data }) => status === '1' && Object.keys(data).length > 0),
})

/** For those whose code means nothing: answers with the whole envelope. */
export const wholeGroceryClient = createClient({
  ...settings,
  open: (answer) => ok(GroceryEnvelope.read(answer)),
})

/**
 * The data of a whole envelope, for services that bring it with any code: only an answer that has neither data nor
 * success is a failure.
 */
export const inEnvelope = <T>(of: Codec<T>): Codec<T> => ({
  read(answer) {
    const { code, data } = GroceryEnvelope.read(answer)
    if (code !== 1 && Object.keys(data).length === 0) throw new TypeError('the answer holds no data')
    return of.read(data)
  },
  write: of.write,
})

function opensWhen(isSuccess: (envelope: GroceryEnvelope) => boolean) {
  return (answer: unknown): Result<JsonObject, GroceryRefusal> => {
    const envelope = GroceryEnvelope.read(answer)
    if (isSuccess(envelope)) return ok(envelope.data)
    const { code, message } = envelope
    return fail({ kind: 'refused', code: String(code), message, answer, envelope })
  }
}
