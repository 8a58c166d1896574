import { whileBuyerStays } from '@/common/session/buyer'
import { createClient, type HttpFailure, type Refusal } from '@/platform/http/client'
import { withoutEmptyObjects } from '@/platform/json/json'
import { isJsonObject, type JsonObject } from '@/platform/json/json-object'
import { fail, ok, type Result } from '@/platform/result/result'
import { Domain } from './domain'
import { AbsRest } from './error-message'
import { goodsHeaders } from './goods-headers'
import { renewTokens } from './token-renewal'

const settings = {
  base: Domain.DIGITAL_GOODS_URL,
  headers: async () => {
    await renewTokens()
    return goodsHeaders()
  },
  around: whileBuyerStays,
}

/**
 * The client of the digital-goods services, which answers with the envelope's data. Calls to another of them name
 * its `base`.
 */
export const goodsClient = createClient<Refusal>({
  ...settings,
  open: (answer) => openEnvelope(objectIn(answer)),
})

/** The same for what renews the tokens: a request of its own that waited for new ones would wait for itself. */
export const unrenewedGoodsClient = createClient<Refusal>({
  ...settings,
  headers: goodsHeaders,
  open: (answer) => openEnvelope(objectIn(answer)),
})

/** The same for the few answers without that envelope, or whose screens need all of it: they come whole. */
export const wholeGoodsClient = createClient({ ...settings, open: (answer) => ok(objectIn(answer)) })

/** What the buyer reads when a call failed: the server's own words for a refusal, if it has any. */
export function goodsFailureText(failure: HttpFailure | Refusal): string {
  // Without an answer it was ours: that a token is missing tells the buyer nothing.
  const message = failure.kind === 'refused' && failure.answer !== undefined ? failure.message : ''
  return message || 'Đã có lỗi xảy ra. Bạn vui lòng thử lại!'
}

function openEnvelope(answer: JsonObject): Result<unknown, Refusal> {
  const { error } = AbsRest.read(answer)
  if (error?.status === 1) return ok(answer.data)
  return fail({ kind: 'refused', code: error?.errorCode ?? '', message: error?.message ?? '', answer })
}

function objectIn(answer: unknown): JsonObject {
  const content = withoutEmptyObjects(answer)
  if (!isJsonObject(content)) throw new TypeError('The answer holds nothing')
  return content
}
