import { whileBuyerStays } from '@/common/session/buyer'
import { createClient, type HttpFailure, type Refusal } from '@/platform/http/client'
import { int, object, text } from '@/platform/json/fields'
import type { JsonObject } from '@/platform/json/json-object'
import { type Of, record } from '@/platform/json/record'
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

/** What the server says to its "no", for the buyer; empty when there was none, or it said nothing. */
export const reasonOf = (failure: HttpFailure | GroceryRefusal): string =>
  failure.kind === 'refused' ? failure.message : ''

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

/** For those that don't always send a code, and may bring data with a "no": that is an answer, too. */
export const groceryDataClient = createClient({
  ...settings,
  open: opensWhen(({ code, status, data }) => code === 1 || status === '1' || Object.keys(data).length > 0),
})

/** For those whose code means nothing: answers with the whole envelope. */
export const wholeGroceryClient = createClient({
  ...settings,
  open: (answer) => ok(GroceryEnvelope.read(answer)),
})

function opensWhen(isSuccess: (envelope: GroceryEnvelope) => boolean) {
  return (answer: unknown): Result<JsonObject, GroceryRefusal> => {
    const envelope = GroceryEnvelope.read(answer)
    if (isSuccess(envelope)) return ok(envelope.data)
    const { code, message } = envelope
    return fail({ kind: 'refused', code: String(code), message, answer, envelope })
  }
}
