import { session } from '@/common/session/session'
import { askForUser } from '@/common/session/take-user'
import { after } from '@/platform/time/timer'
import { actionGetUserInfo, showLogin } from './grocery-channel'
import { pubSub } from './pub-sub'
import { autoRedeemCode } from './referral-program'
import { startFeatures } from './start-features'

/** What features do when the host has signed the buyer in. The pages reload after it. */
export const afterLogin = new Set<() => Promise<unknown>>()

export const isLogin = (): boolean => !!session.user.state?.accessToken

/**
 * Lets the host sign the buyer in, and takes over the account; false when nobody is signed in afterwards. Of several quick
 * taps only the first leads on: the others get false at once.
 */
export async function login(): Promise<boolean> {
  if (loggingIn) return false
  const signIn = async () => (await actionCallLogin()) !== false && (await getUserInfoAndUpdateUi())
  const own = signIn()
  loggingIn = own
  const forget = () => {
    if (loggingIn === own) loggingIn = undefined
  }
  // A host that never answers doesn't bar the next try.
  const stop = after(5000, forget)
  try {
    return await own
  } finally {
    stop()
    forget()
  }
}

let loggingIn: Promise<boolean> | undefined

/** For pages that show an account: waits for the login, whoever has asked for it. False when nobody is signed in then. */
export async function hasAccount(): Promise<boolean> {
  return isLogin() || (loggingIn ?? login())
}

/** Does what needs an account, after the login where nobody is signed in yet; false when nobody is then. */
export async function signedIn(act: () => unknown): Promise<boolean> {
  if (isLogin()) autoRedeemCode()
  else {
    if (!(await login())) return false
    pubSub.syncDataAfterLoggedIn.send()
  }
  await act()
  return true
}

/** Shows the host's login only. Undefined when the buyer has left it without an answer. */
export async function actionCallLogin(): Promise<boolean | undefined> {
  const answer = await showLogin()
  if (answer && (await takeOverUser())) autoRedeemCode()
  return answer
}

/** Takes over the host's user and lets the pages reload; false when the host has none. */
export async function getUserInfoAndUpdateUi(): Promise<boolean> {
  const hasUser = await takeOverUser()
  if (hasUser) {
    await startFeatures()
    await Promise.all([...afterLogin].map((act) => act()))
    pubSub.reloadHome.send({ isPreventShowStationPopup: true })
  }
  return hasUser
}

/** Makes the host's user the present one, whose token the next requests carry; false when nobody is signed in. */
export async function takeOverUser(): Promise<boolean> {
  await askForUser(actionGetUserInfo)
  return isLogin()
}
