import { isEmpty } from '@/platform/format/empty'
import { isVerifyMyPhone, MerchantUserInfo } from '@/platform/host/merchant-user-info'
import { actionGetZorvoUserInfo, actionLoginZorvo } from '@/platform/host/native-methods'
import { router } from '@/platform/navigation/router'
import { Cubit } from '@/platform/state/cubit'
import { isSameBuyer } from './buyer'
import { developerLogin } from './developer-login'
import { UserInfo } from './host-records'
import { session } from './session'

/** `Waiting` until the host has been asked for the first time; `NotVerified` lacks a verified phone number. */
export type UserStatus = 'Waiting' | 'Valid' | 'NotVerified' | 'NotLoggedIn'

/**
 * The session's user, whom events, shops and utilities share, and whether they can buy.
 *
 * Its state tells listeners of every login, logout and check, also of those that changed nothing: pages load anew then.
 * Merely reading the user tells nobody.
 */
export class ZorvoUserManager extends Cubit<UserStatus> {
  status: UserStatus = 'Waiting'
  #isChecking = false

  constructor() {
    super('Waiting')
    let token = this.userInfo?.accessToken
    // Other wings sign buyers in and out, too.
    session.user.subscribe((user) => {
      const isOther = user?.accessToken !== token
      token = user?.accessToken
      if (!isOther || this.#isChecking || this.status === 'Waiting') return
      this.status = getUserInfoStatus(user)
      this.emit(this.status)
    })
  }

  get userInfo(): UserInfo | undefined {
    return session.user.state
  }

  /** Asks for the user and sets the status; with `login`, the answer becomes the session's user. */
  async getUserInfo({ login = false } = {}): Promise<MerchantUserInfo | undefined> {
    const before = this.userInfo
    const user = await (router.dev ? developerLogin() : actionGetZorvoUserInfo())
    // A host that doesn't answer has signed nobody out, and a login or logout since then is newer than the answer.
    const isNews = login && user && isSameBuyer(before, this.userInfo)
    this.#isChecking = true
    if (isNews) session.user.update((present) => withNews(present, user))
    this.#isChecking = false
    this.status = getUserInfoStatus(login ? this.userInfo : user)
    return user
  }

  async checkUserStatus(): Promise<void> {
    await this.getUserInfo({ login: true })
    this.emit(this.status)
  }

  /** Asks for the user, and tells listeners only of another one. */
  async takeOverUser(): Promise<void> {
    const { status, userInfo } = this
    await this.getUserInfo({ login: true })
    if (status === 'Waiting' || userInfo?.accessToken !== this.userInfo?.accessToken) this.emit(this.status)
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

export function getUserInfoStatus(user: MerchantUserInfo | UserInfo | undefined): UserStatus {
  if (!user || isEmpty(user.accessToken)) return 'NotLoggedIn'
  return isVerifyMyPhone(user) ? 'Valid' : 'NotVerified'
}

/** The host tells less here than in its route: what it leaves out stays, if it is the same user. */
function withNews(present: UserInfo | undefined, user: MerchantUserInfo): UserInfo {
  const told = UserInfo.read(MerchantUserInfo.write(user))
  if (!present || !isSameBuyer(present, told)) return told
  const isTold = ([name]: [string, unknown]) => user[name as keyof MerchantUserInfo] !== undefined
  return { ...present, ...Object.fromEntries(Object.entries(told).filter(isTold)) }
}
