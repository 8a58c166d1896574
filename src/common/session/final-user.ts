import { isNotEmpty } from '@/platform/format/empty'
import type { HeaderValues } from '@/platform/http/headers'
import { Cubit } from '@/platform/state/cubit'
import { buyerChanged, isSameBuyer } from './buyer'
import type { UserInfo } from './host-records'
import { session } from './session'
import type { LinkedTirselProfile } from './tirsel-profile'

export type UserStatusBilvo = 'Empty' | 'Wait' | 'NotLoggedIn' | 'NotLinked' | 'Linked' | 'Error'

/** The buyer of digital goods: the marketplace account with its e-wallet. */
export interface FinalUser {
  userStatus: UserStatusBilvo
  /** The session's user, whom this one follows. */
  merchantUser?: UserInfo | undefined
  wallet?: LinkedTirselProfile | undefined
  tirselUserToken?: string | undefined
  tirselMerchantToken?: string | undefined
}

export interface UserState {
  id: 'INIT' | 'LOADING' | 'OK' | 'ERROR'
  user: FinalUser
  /** True only for the state that ends a load. */
  loadingCompletely: boolean
}

class UserHolder extends Cubit<UserState> {
  /** Every load counts, also one that brought the same user. */
  protected override same(next: UserState, state: UserState): boolean {
    return next === state
  }
}

/** The present buyer, whose tokens the requests take. */
export const finalUser = new UserHolder({
  id: 'INIT',
  user: { userStatus: 'Empty' },
  loadingCompletely: false,
})

let followed = session.user.state
function follow(): void {
  const merchantUser = session.user.state
  if (merchantUser === followed) return
  followed = merchantUser
  finalUser.update((state) => following(state, merchantUser))
}
session.user.subscribe(follow)
// This comes first: who hears of another buyer and asks for something does so with their tokens.
buyerChanged.listen(follow)

/** A renewed token counts at once. Another account has another wallet, which is then to be loaded. */
function following(state: UserState, merchantUser: UserInfo | undefined): UserState {
  const { id, user } = state
  if (user.userStatus === 'Empty') return state
  if (!merchantUser?.accessToken)
    return { id: 'OK', user: { userStatus: 'NotLoggedIn' }, loadingCompletely: true }
  if (isSameBuyer(user.merchantUser, merchantUser)) return { ...state, user: { ...user, merchantUser } }
  return {
    id: id === 'LOADING' ? id : 'INIT',
    user: { userStatus: 'Empty' },
    loadingCompletely: false,
  }
}

/*
 * What each kind of server wants as authorization; nothing where the token is missing or blank.
 */

/** The marketplace token, without a prefix. */
export const zorvoToken = ({ merchantUser }: FinalUser) => prefixed('', merchantUser?.accessToken)

export const tirselUserTokenForApiDomain = ({ tirselUserToken }: FinalUser) =>
  prefixed('Bearer ', tirselUserToken)

/** For calls that take either of the wallet's tokens. */
export const tirselTokenForApiDomain = (user: FinalUser) => prefixed('Bearer ', eitherToken(user))

export const tirselUserTokenForIdDomain = ({ tirselUserToken }: FinalUser) =>
  prefixed('TirSel ', tirselUserToken)

export const tirselMerchantTokenForPayment = ({ tirselMerchantToken }: FinalUser) =>
  prefixed('Bearer ', tirselMerchantToken)

export const merchantTokenForIdDomain = ({ tirselMerchantToken }: FinalUser) =>
  prefixed('TirSel ', tirselMerchantToken)

/** The user's token of the wallet, else the merchant's. */
export const eitherToken = ({ tirselUserToken, tirselMerchantToken }: FinalUser) =>
  tirselUserToken || tirselMerchantToken

/** True also while the wallet can't be asked. */
export const isSignedIn = ({ merchantUser }: FinalUser): boolean => isNotEmpty(merchantUser?.accessToken)

export const isLinked = ({ wallet }: FinalUser): boolean => wallet?.linked === true

export function getDisplayName({ merchantUser, wallet }: FinalUser): string {
  return [merchantUser?.fullName, wallet?.profile?.displayName].find(isNotEmpty) ?? 'bạn'
}

/** What a request says with a buyer's tokens, said with those that the buyer has by now. */
export function renewedHeaders(headers: HeaderValues, before: FinalUser, now: FinalUser): HeaderValues {
  const renewed = tokensOf(before).map((old, place) => [old, tokensOf(now)[place]] as const)
  const withNewToken = (value = '') => {
    const [old, token] = renewed.find(([old]) => isNotEmpty(old) && value.endsWith(old)) ?? []
    return old && token ? value.slice(0, -old.length) + token : value
  }
  return Object.fromEntries(Object.entries(headers).map(([name, value]) => [name, withNewToken(value)]))
}

const tokensOf = ({ merchantUser, tirselUserToken, tirselMerchantToken }: FinalUser) => [
  merchantUser?.accessToken,
  tirselUserToken,
  tirselMerchantToken,
]

const prefixed = (prefix: string, token: string | undefined) =>
  isNotEmpty(token) ? `${prefix}${token}` : undefined
