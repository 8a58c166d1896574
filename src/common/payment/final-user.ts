import { isNotEmpty } from '@/platform/format/empty'
import type { MerchantUserInfo } from '@/platform/host/merchant-user-info'
import { Cubit } from '@/platform/state/cubit'
import type { LinkedTirselProfile } from './tirsel-profile'

export type UserStatusBilvo = 'Empty' | 'Wait' | 'NotLoggedIn' | 'NotLinked' | 'Linked' | 'Error'

/** The buyer of digital goods: the marketplace account with its e-wallet. */
export interface FinalUser {
  userStatus: UserStatusBilvo
  merchantUser?: MerchantUserInfo | undefined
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

export const isLinked = ({ wallet }: FinalUser): boolean => wallet?.linked === true

export function getDisplayName({ merchantUser, wallet }: FinalUser): string {
  return [merchantUser?.fullName, wallet?.profile?.displayName].find(isNotEmpty) ?? 'bạn'
}

const prefixed = (prefix: string, token: string | undefined) =>
  isNotEmpty(token) ? `${prefix}${token}` : undefined
