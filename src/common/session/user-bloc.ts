import { registerTokenExpiredHandler } from '@/common/services/token-renewal'
import { walletAccountId } from '@/common/tracking/digital-goods/tracking-delegate'
import { isNotEmpty } from '@/platform/format/empty'
import { reportError } from '@/platform/report/report-error'
import { type FinalUser, finalUser } from './final-user'
import { session } from './session'
import { askApp, askForUser } from './take-user'
import { checkMerchantInfo, fetchTirselTokens } from './tirsel-tokens-api'

/** Keeps `finalUser`, the buyer of the digital goods, up to date. */
export const userBloc = { init, refresh }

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
  // The number of the digital goods at the developers' login.
  await askForUser(() => askApp(5))
  const merchantUser = session.user.state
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
