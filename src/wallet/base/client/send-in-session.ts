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
  for (let renewals = 0; ; renewals++) {
    const session = walletSession.state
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
    if (state === 'good' || (state === 'doubtful' && (renews !== 'always' || renewals > 0))) return answer
    if (renews === 'never' || renewals === 2 || !token) return fail({ kind: 'sessionOver' })
    const renewed = await renewToken(token, session)
    if (!isSameLaunch()) return fail({ kind: 'cancelled' })
    if (!renewed.ok)
      return renewed.failure.kind === 'sessionOver'
        ? fail(renewed.failure)
        : fail({ kind: 'notSent', reason: renewed.failure })
  }
}
