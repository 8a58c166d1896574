import { createClient, type Refusal } from '@/platform/http/client'
import type { HeaderValues } from '@/platform/http/headers'
import { ok } from '@/platform/result/result'
import { type WalletSession, walletSession } from '../session/wallet-session'
import { errorOf, openAnswer } from './open-answer'
import { type Renews, sendInSession } from './send-in-session'
import { sendSealed } from './send-sealed'
import { deviceId, type Envelope } from './wallet-bridge'
import { type WalletService, walletServices } from './wallet-services'

/** What a call does otherwise than is usual for its service. */
export interface CallForm {
  /** What "Authorization" holds. */
  token?: keyof typeof tokens
  /** The app's engine that seals the request and opens the answer; none for plain JSON. */
  envelope?: Envelope | 'none'
  /**
   * When a call that is refused for its token goes out again with a new one. Nothing else ever sends a call again.
   * `expired` is for codes and passwords, which count each time: only when the answer says that the token has run out. Money
   * that goes without them needs it not, as a refusal has moved none. `never`: the token has come with a sign-in that isn't
   * finished, and a renewal would bring somebody else's.
   */
  renews?: Renews
  /** There may be nothing to tell: a success without "data" reads like an empty one. */
  mayBeEmpty?: boolean
  /** Gives the whole answer, for what stands beside "data". */
  whole?: boolean
}

/**
 * The client for calls to one of the wallet's services:
 *
 *     export const fetchTopupFee = (amount: number) =>
 *       walletClient('mobile').get('/payment/topup/fee', { query: { amount }, as: TopupFee })
 *
 * The value is what the answer holds as "data"; with `as`, a success without it is the failure `empty`.
 */
export function walletClient(service: WalletService, form: CallForm = {}) {
  const { token, envelope, renews, mayBeEmpty, whole } = { ...plain, ...usualForms[service], ...form }
  const name = token === 'none' ? undefined : token.endsWith('merchant') ? 'merchantToken' : 'walletToken'
  return createClient<Refusal>({
    base: walletServices[service],
    headers: () => tokens[token](walletSession.state),
    timeout: 180_000,
    // What was wrong stands in the answer, whatever its status.
    accepts: () => true,
    around: (request, send) =>
      sendInSession(
        () => (envelope === 'none' ? send(request) : sendSealed(envelope, request, send)),
        name,
        renews,
      ),
    open: (answer, as) =>
      whole && (errorOf(answer)?.status ?? 1) === 1
        ? ok(answer)
        : openAnswer(answer, as !== undefined && !mayBeEmpty),
  })
}

/** For calls that take either token: a header which tells that this one is the user's. */
export const byUser = { tirselToken: 'true' }

const tokens = {
  none: () => ({}),
  'TirSel wallet': ({ walletToken = '' }) => ({ Authorization: `TirSel ${walletToken}` }),
  // Testers may sign in without the shop: then their own token stands in for its.
  'TirSel merchant': ({ walletToken = '', merchantToken = walletToken }) => ({
    Authorization: `TirSel ${merchantToken}`,
  }),
  'Bearer wallet': ({ walletToken = '' }) => ({ Authorization: `Bearer ${walletToken}` }),
  wallet: ({ walletToken }) => ({ Authorization: walletToken, udid: deviceId() }),
  merchant: ({ merchantToken, walletToken }) =>
    merchantToken ? { Authorization: merchantToken } : { Authorization: walletToken, udid: deviceId() },
} satisfies Record<string, (session: WalletSession) => HeaderValues>

const plain = {
  ...{ token: 'none', envelope: 'none', renews: 'always' },
  ...{ mayBeEmpty: false, whole: false },
} satisfies CallForm

const usualForms: { readonly [S in WalletService]: CallForm } = {
  mobile: { token: 'Bearer wallet', envelope: 'crypto' },
  mobileV2: { token: 'Bearer wallet', envelope: 'crypto' },
  mobileV3: { token: 'Bearer wallet', envelope: 'crypto' },
  id: { token: 'TirSel merchant' },
  // The shop's own token, as the wallet runs inside the shopping app.
  services: { token: 'merchant', envelope: 'crypto2' },
  transactions: { token: 'Bearer wallet' },
  open: { token: 'wallet', envelope: 'crypto2' },
  station: { token: 'wallet', envelope: 'crypto2' },
  openId: {},
  goods: { token: 'Bearer wallet' },
  cashback: { token: 'Bearer wallet' },
}
