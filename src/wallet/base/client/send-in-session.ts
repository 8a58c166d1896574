import type { Answer } from '@/platform/http/request'
import { tryParseJson } from '@/platform/json/json'
import { isJsonObject } from '@/platform/json/json-object'
import { fail, type Result } from '@/platform/result/result'
import { thisVisit } from '../session/of-launch'
import { walletSession } from '../session/wallet-session'
import { isRefusedForSession, type WalletFailure } from './open-answer'
import { renewWalletTokens } from './wallet-tokens'

type Sent = Result<Answer, WalletFailure>

/**
 * Sends a request and, when it is refused for its token, sends it again with a new one, `renewals` times at most. Only
 * such a refusal allows that: no answer at all may mean that the money is gone.
 *
 * An answer reaches nobody once the wallet was opened anew.
 */
export async function sendInSession(send: () => Promise<Sent>, renewals: number): Promise<Sent> {
  const isSameVisit = thisVisit()
  const session = walletSession.state
  const answer = await send()
  if (!isSameVisit()) return fail({ kind: 'cancelled' })
  if (!answer.ok) return answer
  const { status, text } = answer.value
  const content = tryParseJson(text)
  // A gateway on the way may speak JSON, too; only the service's own answers hold "error".
  if (!(isJsonObject(content) && isJsonObject(content.error)) && (status < 200 || status > 299))
    return fail({ kind: 'status', status, answer: content ?? text })
  if (renewals === 0 || !isRefusedForSession(content) || !(await renewWalletTokens(session))) return answer
  return isSameVisit() ? sendInSession(send, renewals - 1) : fail({ kind: 'cancelled' })
}
