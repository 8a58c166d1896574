import { buyerLeft, thisBuyer, whileBuyerStays } from '@/common/session/buyer'
import { finalUser, renewedHeaders } from '@/common/session/final-user'
import { type ClientSettings, createClient, type HttpFailure, type Refusal } from '@/platform/http/client'
import { withoutEmptyObjects } from '@/platform/json/json'
import { isJsonObject, type JsonObject } from '@/platform/json/json-object'
import { fail, ok, type Result } from '@/platform/result/result'
import { Domain } from './domain'
import { AbsRest } from './error-message'
import { goodsHeaders } from './goods-headers'
import { renewOldTokens, renewRefusedTokens } from './token-renewal'

/**
 * Sends a request with tokens that hold, in the name of the buyer who made it or not at all: with new tokens the app may
 * bring somebody else. What only reads is sent again when its tokens were refused.
 */
const withNewTokens: NonNullable<ClientSettings<never>['around']> = async (request, send) => {
  const isHere = thisBuyer()
  const user = finalUser.state.user
  const sendNow = () => {
    const headers = renewedHeaders(request.headers ?? {}, user, finalUser.state.user)
    return isHere() ? whileBuyerStays({ ...request, headers }, send) : buyerLeft
  }
  const renewals = await renewOldTokens()
  const answer = await sendNow()
  if (!answer.ok || ![400, 401].includes(answer.value.status)) return answer
  const isRenewed = await renewRefusedTokens(renewals)
  return isRenewed && (request.method === 'GET' || request.isReading) ? sendNow() : answer
}

const settings = { base: Domain.DIGITAL_GOODS_URL, headers: goodsHeaders, around: withNewTokens }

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
  around: whileBuyerStays,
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
