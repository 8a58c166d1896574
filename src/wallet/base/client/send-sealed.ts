import { joinAddress } from '@/platform/http/address'
import type { SendRequest } from '@/platform/http/client'
import type { Answer, RequestOptions } from '@/platform/http/request'
import { writeJson } from '@/platform/json/json'
import { fail, ok, type Result } from '@/platform/result/result'
import type { WalletFailure } from './open-answer'
import { bridgeReady, type Envelope, seal, unseal } from './wallet-bridge'

/**
 * Sends a request in the envelope that the app makes for it, and takes the answer out of its own. What can't be sealed
 * doesn't leave: it may hold a password or a card.
 */
export async function sendSealed(
  envelope: Envelope,
  request: RequestOptions,
  send: SendRequest,
): Promise<Result<Answer, WalletFailure>> {
  const { base, path, query, method = 'GET', body, headers } = request
  const text = body === undefined ? null : typeof body === 'string' ? body : writeJson(body)
  const sealed =
    (await bridgeReady()) &&
    (await seal(envelope, { address: joinAddress(base, path, query), method, body: text }))
  if (!sealed) return fail({ kind: 'notSent' })

  const answer = await send({
    ...request,
    body: sealed.body ?? undefined,
    headers: { 'Content-Type': 'application/json; charset=utf-8', ...headers, ...sealed.headers },
  })
  if (!answer.ok) return answer
  const { status, text: sent } = answer.value
  const opened = await unseal(envelope, sent)
  if (opened !== undefined) return ok({ ...answer.value, text: opened })
  // A gateway on the way seals nothing.
  const isFromGateway = status < 200 || status > 299 || /^\s*</.test(sent)
  return isFromGateway
    ? answer
    : fail({ kind: 'unreadable', error: new TypeError('The answer stays sealed') })
}
