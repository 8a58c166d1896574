import { createClient, type Refusal } from '@/platform/http/client'
import { int, object, text } from '@/platform/json/fields'
import type { JsonObject } from '@/platform/json/json-object'
import { type Of, record } from '@/platform/json/record'
import { fail, ok, type Result } from '@/platform/result/result'
import { OGConfig } from './og-config'
import { ogHeaders } from './og-headers'

/** What stands around every grocery answer. */
export const BaseOGResponse = record({
  message: text(),
  status: text(),
  code: int(),
  error: object(),
  data: object(),
})
export type BaseOGResponse = Of<typeof BaseOGResponse>

/** The server's "no". Screens that show what came with it read `envelope.data` or `envelope.error`. */
export interface OGRefusal extends Refusal {
  envelope: BaseOGResponse
}

const settings = { base: OGConfig.OG_URL, headers: ogHeaders, timeout: 10_000 }

/**
 * The client of the grocery's services: it opens their envelope and answers with its data; any other code than 1 is a
 * refusal. Calls to the second version name their `base`: `OGConfig.OG_URL_V2()`.
 */
export const ogClient = createClient({ ...settings, open: opensWhen(({ code }) => code === 1) })

/** For the services that count as successful by their status, and only when they bring data. */
export const ogStatusClient = createClient({
  ...settings,
  open: opensWhen(({ status, data }) => status === '1' && Object.keys(data).length > 0),
})

/** For those whose code means nothing: answers with the whole envelope. */
export const wholeOGClient = createClient({ ...settings, open: (answer) => ok(BaseOGResponse.read(answer)) })

function opensWhen(isSuccess: (envelope: BaseOGResponse) => boolean) {
  return (answer: unknown): Result<JsonObject, OGRefusal> => {
    const envelope = BaseOGResponse.read(answer)
    if (isSuccess(envelope)) return ok(envelope.data)
    const { code, message } = envelope
    return fail({ kind: 'refused', code: String(code), message, answer, envelope })
  }
}
