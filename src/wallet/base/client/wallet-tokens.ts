import { whileBuyerStays } from '@/common/session/buyer'
import { createClient, type Refusal } from '@/platform/http/client'
import { strict } from '@/platform/json/fields'
import { type Codec, record } from '@/platform/json/record'
import { WalletProfile } from '../session/wallet-profile'
import { updateSession, type WalletSession, walletSession } from '../session/wallet-session'
import { openAnswer } from './open-answer'
import { resetKeys } from './wallet-bridge'
import { walletServices } from './wallet-services'

/** The shop's token at the wallet, for a buyer whom the shopping app has signed in. */
export const fetchMerchantToken = (shopToken: string | undefined) =>
  tokenClient.post('/api/mobile/login/aia', undefined, {
    base: walletServices.openId(),
    headers: { Authorization: shopToken },
    as: Token,
  })

/** The user's own token at the wallet that is linked to their account in the shop. */
export const fetchWalletToken = (merchantToken: string) =>
  tokenClient.get('/api/m_auth/user_token', { headers: of(merchantToken), as: Token })

/** That wallet, for other wings: here, `refreshProfile` keeps it. */
export const fetchWalletProfile = (merchantToken: string) =>
  tokenClient.get('/api/m_auth/profile', { headers: of(merchantToken), as: WalletProfile })

const of = (merchantToken: string) => ({ Authorization: `TirSel ${merchantToken}` })

/**
 * Asks for new tokens, once for all who wait. False when there are none to be had.
 *
 * `refused` is the session of the call that was refused for its token. Where there are newer ones by now, they will do.
 */
export async function renewWalletTokens(refused: WalletSession): Promise<boolean> {
  const { merchantToken, walletToken } = walletSession.state
  if (merchantToken !== refused.merchantToken || walletToken !== refused.walletToken) return true
  renewing ??= renew().finally(() => {
    renewing = undefined
  })
  return renewing
}

let renewing: Promise<boolean> | undefined

async function renew(): Promise<boolean> {
  const merchant = await fetchMerchantToken(walletSession.state.shopToken)
  if (!merchant.ok) return false
  const merchantToken = merchant.value.token
  const user = await fetchWalletToken(merchantToken)
  updateSession({ merchantToken, ...(user.ok && { walletToken: user.value.token }) })
  if (user.ok) await resetKeys()
  return user.ok
}

const tokenClient = createClient<Refusal>({
  base: walletServices.id,
  timeout: 180_000,
  around: whileBuyerStays,
  accepts: () => true,
  open: openAnswer,
})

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
