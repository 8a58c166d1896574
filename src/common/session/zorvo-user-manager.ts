import { isEmpty } from '@/platform/format/empty'
import { isVerifyMyPhone, type MerchantUserInfo } from '@/platform/host/merchant-user-info'
import { actionGetZorvoUserInfo, actionLoginZorvo } from '@/platform/host/native-methods'
import { router } from '@/platform/navigation/router'
import { Cubit } from '@/platform/state/cubit'
import { developerLogin } from './developer-login'

/** `Waiting` until the host has been asked for the first time; `NotVerified` lacks a verified phone number. */
export type UserStatus = 'Waiting' | 'Valid' | 'NotVerified' | 'NotLoggedIn'

/**
 * The host's user, whom events, shops and utilities share. Requests take the token of `userInfo`.
 *
 * Its state tells listeners of every login and check, also of those that changed nothing: pages load anew then.
 * Merely reading the user tells nobody.
 */
export class ZorvoUserManager extends Cubit<UserStatus> {
  userInfo: MerchantUserInfo | undefined
  status: UserStatus = 'Waiting'

  constructor() {
    super('Waiting')
  }

  /** Asks for the user and sets the status; with `login`, the answer becomes the present user. */
  async getUserInfo({ login = false } = {}): Promise<MerchantUserInfo | undefined> {
    const user = await (router.dev ? developerLogin() : actionGetZorvoUserInfo())
    if (login) this.userInfo = user
    this.status = getUserInfoStatus(user)
    return user
  }

  async checkUserStatus(): Promise<void> {
    await this.getUserInfo({ login: true })
    this.emit(this.status)
  }

  /** Lets the host sign the user in. Nothing changes when the user turns back. */
  async loginAwait({ screenName = '' } = {}): Promise<void> {
    if (router.dev || (await actionLoginZorvo(screenName))) await this.checkUserStatus()
  }

  protected override same(): boolean {
    return false
  }
}

export const zorvoUserManager = new ZorvoUserManager()

export function getUserInfoStatus(user: MerchantUserInfo | undefined): UserStatus {
  if (!user || isEmpty(user.accessToken)) return 'NotLoggedIn'
  return isVerifyMyPhone(user) ? 'Valid' : 'NotVerified'
}
