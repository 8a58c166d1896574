import type { Answer } from '@/platform/http/request'
import { tryParseJson } from '@/platform/json/json'
import { isJsonObject } from '@/platform/json/json-object'
import { fail, type Result } from '@/platform/result/result'
import { thisLaunch } from '../session/of-launch'
import { walletSession } from '../session/wallet-session'
import { tokenStateIn, type WalletFailure } from './open-answer'
import { renewToken, type TokenName } from './wallet-tokens'

type Sent = Result<Answer, WalletFailure>

/** Which refusals send a call out again with a new token: see `CallForm`. */
export type Renews = 'always' | 'expired' | 'never'

/**
 * Sends a request and, when it is refused for its token, sends it again with a new one. Only such a refusal allows that:
 * no answer at all may mean that the money is gone.
 *
 * An answer reaches nobody once the wallet was opened anew.
 */
export async function sendInSession(
  send: () => Promise<Sent>,
  token: TokenName | undefined,
  renews: Renews,
): Promise<Sent> {
  const isSameLaunch = thisLaunch()
  // A code isn't sent again unasked, but what the buyer types next goes out with a new token.
  if (token && renews === 'expired' && doubted && walletSession.state[token] === doubted) {
    doubted = undefined
    await renewToken(token, walletSession.state)
    if (!isSameLaunch()) return fail({ kind: 'cancelled' })
  }
  for (let renewals = 0; ; renewals++) {
    const session = walletSession.state
    // The buyer has left, and views that are still there ask for nobody.
    if (token && !session.shopToken && !session.merchantToken && !session.walletToken)
      return fail({ kind: 'cancelled' })
    const answer = await send()
    if (!isSameLaunch()) return fail({ kind: 'cancelled' })
    if (!answer.ok) return answer
    const { status, text } = answer.value
    const content = tryParseJson(text)
    // A gateway on the way may speak JSON, too; only the service's own answers hold "error".
    if (!(isJsonObject(content) && isJsonObject(content.error)) && (status < 200 || status > 299))
      return fail({ kind: 'status', status, answer: content ?? text })

    const state = token ? tokenStateIn(content) : 'good'
    // What a new token doesn't help against was another refusal.
    if (state === 'good' || (state === 'doubtful' && (renews === 'never' || renewals > 0))) return answer
    if (renews === 'never' || renewals === 2 || !token) return fail({ kind: 'sessionOver' })
    if (state === 'doubtful' && renews === 'expired') {
      doubted = session[token]
      return answer
    }
    const renewed = await renewToken(token, session)
    if (!isSameLaunch()) return fail({ kind: 'cancelled' })
    if (!renewed.ok)
      return renewed.failure.kind === 'sessionOver'
        ? fail(renewed.failure)
        : fail({ kind: 'notSent', reason: renewed.failure })
  }
}

/** With this token a code or a password was refused, and nobody knows which of them was meant. */
let doubted: string | undefined
