import { Cubit } from '@/platform/state/cubit'
import type { AccountInfo } from './account-info'
import { ofLaunch } from './of-launch'
import type { WalletProfile } from './wallet-profile'

/** Who uses the wallet, and with which tokens. Each is absent until it is known. */
export interface WalletSession {
  readonly walletToken?: string
  /** The shop's own token at the wallet. */
  readonly merchantToken?: string
  /** The buyer's token of the shopping app, with which the other two are renewed. */
  readonly shopToken?: string
  readonly accountId?: number
  readonly phone?: string
  readonly fullName?: string
  readonly email?: string
  readonly birthday?: string
  /** With the balance: see `balanceOf`. */
  readonly profile?: WalletProfile
  readonly account?: AccountInfo
}

/** The session of this visit. It holds tokens: never print or save it, nor hand it to a page of somebody else's. */
export const walletSession = ofLaunch(new Cubit<WalletSession>({}))

/** Takes over what is known now; what is absent keeps its value. */
export function updateSession(known: { readonly [K in keyof WalletSession]?: WalletSession[K] | undefined }) {
  const given = Object.entries(known).filter(([, value]) => value !== undefined)
  walletSession.update((session) => ({ ...session, ...Object.fromEntries(given) }))
}
