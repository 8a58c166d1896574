import { registerTokenExpiredHandler } from '@/common/services/token-renewal'
import { logEvent, walletAccountId } from '@/common/tracking/digital-goods/tracking-delegate'
import { showToast } from '@/common/ui/toast/show-toast'
import { isNotEmpty } from '@/platform/format/empty'
import { router } from '@/platform/navigation/router'
import { reportError } from '@/platform/report/report-error'
import { type FinalUser, finalUser, isSignedIn } from './final-user'
import { session } from './session'
import { checkMerchantInfo, fetchTirselTokens } from './tirsel-tokens-api'
import { zorvoUserManager } from './zorvo-user-manager'

/** Keeps `finalUser`, the buyer of the digital goods, up to date. */
export const userBloc = { init, refresh, checkAndDo, checkLoginAndDo }

/** Loads the buyer, unless that has happened; after a failure it is tried again. */
async function init(): Promise<void> {
  const { id } = finalUser.state
  await (next ?? running ?? (id === 'OK' ? undefined : start()))
}

/**
 * Loads the buyer anew: after a payment, for the new balance, and whenever an earlier answer no longer counts. A load
 * that has begun may have asked too early, so another one follows it.
 */
function refresh(): Promise<void> {
  next ??= running?.then(start)
  return next ?? start()
}

/**
 * Lets the buyer sign in and link the wallet where that is missing, and goes on when both are there. Of several taps
 * meanwhile, the last one counts. The category is the service's name in events.
 */
async function checkAndDo(done?: () => void, category?: string): Promise<void> {
  wanted = done ?? wanted
  checking ??= signInAndLink(category).finally(() => {
    const action = wanted
    checking = wanted = undefined
    if (finalUser.state.user.userStatus === 'Linked') action?.()
  })
  await checking
}

/** Goes on for a buyer who is signed in, wallet or not. Who has to sign in first taps again afterwards. */
async function checkLoginAndDo(done: () => void): Promise<void> {
  await init()
  if (isSignedIn(finalUser.state.user)) done()
  else if (finalUser.state.user.userStatus === 'NotLoggedIn') await signIn()
  else sayThatItFailed()
}

let checking: Promise<void> | undefined
let wanted: (() => void) | undefined

async function signInAndLink(category: string | undefined): Promise<void> {
  const status = () => finalUser.state.user.userStatus
  await init()
  if (status() === 'NotLoggedIn') {
    if (category) logEvent('digital_cta_loginZorvo', { category })
    await signIn()
  }
  if (status() === 'NotLinked') {
    if (category) logEvent('digtal_cta_loginTirsel', { category })
    const { showLinkWalletSheet } = await import('./link-wallet-sheet')
    await showLinkWalletSheet()
    await init()
  }
  if (status() === 'Error') sayThatItFailed()
}

/** Changes nothing when the buyer turns back: nobody is loaded anew, and nobody asked again. */
async function signIn(): Promise<void> {
  if (router.dev) await (await import('./developer-login-page')).showDeveloperLoginPage()
  else await zorvoUserManager.loginAwait()
  await init()
}

const sayThatItFailed = () => showToast(userFailureText, { status: 'error' })

export const userFailureText = 'Không thể xác thực user. Vui lòng thử lại!'

let running: Promise<void> | undefined
/** Follows the running load. */
let next: Promise<void> | undefined

function start(): Promise<void> {
  next = undefined
  // Later, so that who hears of its beginning finds it.
  running = Promise.resolve()
    .then(load)
    .finally(() => {
      running = undefined
    })
  return running
}

async function load(): Promise<void> {
  finalUser.update((state) => ({ ...state, id: 'LOADING', loadingCompletely: false }))
  const user = await findUser().catch((error): FinalUser => {
    reportError(error)
    return { userStatus: 'Error', merchantUser: session.user.state }
  })
  // Whoever asked meanwhile gets the next load's answer, and so does everybody else.
  if (next) return
  // Somebody else may have signed in since, or nobody is any more.
  const isPresent = (session.user.state?.accessToken ?? '') === (user.merchantUser?.accessToken ?? '')
  if (!isPresent && session.user.state?.accessToken) return load()
  finalUser.update(({ user: before }) => {
    if (!isPresent) return { id: 'OK', user: { userStatus: 'NotLoggedIn' }, loadingCompletely: true }
    if (user.userStatus !== 'Error') return { id: 'OK', user, loadingCompletely: true }
    // A linked wallet is still linked when the network fails.
    return { id: 'ERROR', user: before.userStatus === 'Linked' ? before : user, loadingCompletely: true }
  })
}

async function findUser(): Promise<FinalUser> {
  await zorvoUserManager.checkUserStatus()
  const merchantUser = zorvoUserManager.userInfo
  if (!isNotEmpty(merchantUser?.accessToken)) return { userStatus: 'NotLoggedIn', merchantUser }

  const answer = await fetchTirselTokens(merchantUser.accessToken)
  if (!answer.ok || answer.value.error) return { userStatus: 'Error', merchantUser }
  const { token, userToken, isLinked } = answer.value
  return {
    userStatus: isLinked ? 'Linked' : 'NotLinked',
    merchantUser,
    wallet: token ? await checkMerchantInfo(token) : undefined,
    tirselMerchantToken: token || undefined,
    tirselUserToken: userToken || undefined,
  }
}

finalUser.subscribe(({ id, user }) => {
  walletAccountId.update(user.wallet?.profile?.walletAccount?.accountId)
  // Who shows the buyer hears of the next one, too.
  if (id === 'INIT' && user.userStatus === 'Empty' && session.user.state?.accessToken) void init()
})

registerTokenExpiredHandler({
  onUserTokenExpired: async () => {
    if (finalUser.state.id !== 'INIT') await refresh()
  },
})
