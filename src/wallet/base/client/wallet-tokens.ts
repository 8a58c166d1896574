import { buyerLeft, thisBuyer, whileBuyerStays } from '@/common/session/buyer'
import { session } from '@/common/session/session'
import { askForUser } from '@/common/session/take-user'
import { createClient, type Refusal } from '@/platform/http/client'
import { strict } from '@/platform/json/fields'
import { type Codec, record } from '@/platform/json/record'
import { fail, ok, type Result } from '@/platform/result/result'
import { WalletProfile } from '../session/wallet-profile'
import { updateSession, type WalletSession, walletSession } from '../session/wallet-session'
import { errorOf, openAnswer, tokenStateIn, type WalletFailure } from './open-answer'
import { resetKeys } from './wallet-bridge'
import { walletServices } from './wallet-services'

/** The shop's token at the wallet, for a buyer whom the shopping app has signed in. */
export const fetchMerchantToken = (shopToken: string | undefined) =>
  tokenClient.post('/api/mobile/login/aia', undefined, {
    base: walletServices.openId(),
    headers: { Authorization: shopToken },
    as: Token,
  })

/**
 * The same for the wallet's own session. The app may have renewed the buyer's token since it opened the wallet with one: a
 * refusal counts only when the app has no other.
 */
export async function fetchSessionMerchantToken() {
  const { shopToken } = walletSession.state
  const isHere = thisBuyer()
  const first = await fetchMerchantToken(shopToken)
  if (first.ok || first.failure.kind !== 'sessionOver') return first
  await askForUser()
  if (!isHere()) return buyerLeft
  const { tirselToken, accessToken } = session.user.state ?? {}
  for (const token of new Set([tirselToken, accessToken])) {
    if (!token || token === shopToken) continue
    const answer = await fetchMerchantToken(token)
    if (answer.ok) updateSession({ shopToken: token })
    if (answer.ok || answer.failure.kind !== 'sessionOver') return answer
  }
  return first
}

/** The user's own token at the wallet that is linked to their account in the shop. */
export const fetchWalletToken = (merchantToken: string) =>
  tokenClient.get('/api/m_auth/user_token', { headers: of(merchantToken), as: Token })

/**
 * Who has to let the buyer sign in again: the app, or the wallet where only its own password is wanted. Nobody as long as
 * that can't be found out.
 */
export async function whoSignsIn(): Promise<'app' | 'wallet' | undefined> {
  const merchant = await fetchSessionMerchantToken()
  const answer = merchant.ok ? await fetchWalletToken(merchant.value.token) : merchant
  if (!answer.ok && answer.failure.kind !== 'sessionOver') return undefined
  return merchant.ok && !answer.ok ? 'wallet' : 'app'
}

/** That wallet, for other wings: here, `refreshProfile` keeps it. */
export const fetchWalletProfile = (merchantToken: string) =>
  tokenClient.get('/api/m_auth/profile', { headers: of(merchantToken), as: WalletProfile })

const of = (merchantToken: string) => ({ Authorization: `TirSel ${merchantToken}` })

/** The tokens that calls go out with. */
export type TokenName = 'merchantToken' | 'walletToken'

type Renewal = Result<unknown, WalletFailure>

/**
 * Gets a new token, once for all who wait. The failure `sessionOver` means that there is none to be had; after any other
 * it can be tried again.
 *
 * `refused` is the session of the call that was refused for its token. Where there is a newer one by now, it will do.
 */
export async function renewToken(name: TokenName, refused: WalletSession): Promise<Renewal> {
  if (walletSession.state[name] !== refused[name]) return ok(undefined)
  renewing ??= renew().finally(() => {
    renewing = undefined
  })
  return (await renewing)[name]
}

let renewing: Promise<Record<TokenName, Renewal>> | undefined

async function renew(): Promise<Record<TokenName, Renewal>> {
  const merchant = await fetchSessionMerchantToken()
  if (!merchant.ok) return { merchantToken: merchant, walletToken: merchant }
  const merchantToken = merchant.value.token
  const user = await fetchWalletToken(merchantToken)
  // The buyer has left: the next one's session gets none of this.
  if (!user.ok && user.failure.kind === 'cancelled') return { merchantToken: user, walletToken: user }
  updateSession({ merchantToken, ...(user.ok && { walletToken: user.value.token }) })
  await resetKeys()
  return { merchantToken: merchant, walletToken: user }
}

const tokenClient = createClient<Refusal>({
  base: walletServices.id,
  timeout: 180_000,
  around: whileBuyerStays,
  accepts: () => true,
  open(answer, as) {
    const mustSignIn = tokenStateIn(answer) !== 'good' || errorOf(answer)?.status === wantsPassword
    return mustSignIn ? fail({ kind: 'sessionOver' }) : openAnswer(answer, as !== undefined)
  },
})

const wantsPassword = 51

/** A success without a token is none. */
const Token: Codec<{ token: string }> = {
  read(value) {
    const { token } = TokenData.read(value)
    if (!token) throw new TypeError('The answer holds no token')
    return { token }
  },
  write: (value) => value,
}
const TokenData = record({ token: strict.text() })
