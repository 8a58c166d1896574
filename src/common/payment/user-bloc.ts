import { Domain } from '@/common/services/domain'
import { zorvoUserManager } from '@/common/session/zorvo-user-manager'
import { isNotEmpty } from '@/platform/format/empty'
import { createClient } from '@/platform/http/client'
import { reportError } from '@/platform/report/report-error'
import { type FinalUser, finalUser } from './final-user'
import { RestSuperTirselToken } from './tirsel-profile'
import { checkMerchantInfo } from './tirsel-user-api'

interface UserBloc {
  /** Shows the page that links the wallet, and answers true when that went well. The wallet's code sets it. */
  linkWallet?: () => Promise<boolean>
  /** Loads the buyer, unless that has happened. */
  init(): Promise<void>
  /** Loads the buyer anew. Who asks meanwhile waits for the same answer. */
  refresh(): Promise<void>
  /** Lets the buyer sign in and link the wallet where that is missing, and goes on when both are there. */
  checkAndDo(done?: () => void): Promise<void>
}

/** Keeps `finalUser`, the buyer of the digital goods, up to date. */
export const userBloc: UserBloc = { init, refresh, checkAndDo }

async function init(): Promise<void> {
  if (finalUser.state.id === 'INIT') await refresh()
}

function refresh(): Promise<void> {
  loading ??= load().finally(() => {
    loading = undefined
  })
  return loading
}

async function checkAndDo(done: () => void = () => {}): Promise<void> {
  const status = () => finalUser.state.user.userStatus
  if (finalUser.state.id !== 'OK') await refresh()
  if (status() === 'NotLoggedIn') {
    await zorvoUserManager.loginAwait()
    await refresh()
  }
  if (status() === 'NotLinked' && (await userBloc.linkWallet?.())) await refresh()
  if (status() === 'Linked') done()
}

let loading: Promise<void> | undefined

async function load(): Promise<void> {
  finalUser.update((state) => ({ ...state, id: 'LOADING', loadingCompletely: false }))
  try {
    const user = await findUser()
    finalUser.update({ id: 'OK', user, loadingCompletely: true })
  } catch (error) {
    reportError(error)
    finalUser.update({ id: 'ERROR', user: { userStatus: 'Error' }, loadingCompletely: true })
  }
}

async function findUser(): Promise<FinalUser> {
  await zorvoUserManager.checkUserStatus()
  const merchantUser = zorvoUserManager.userInfo
  if (!isNotEmpty(merchantUser?.accessToken)) return { userStatus: 'NotLoggedIn', merchantUser }

  const answer = await tokens.get('statistics/auth/get_token', {
    as: RestSuperTirselToken,
    headers: { Authorization: `Bearer ${merchantUser.accessToken}` },
  })
  if (!answer.ok || answer.value.error) return { userStatus: 'NotLinked', merchantUser }
  const { token, userToken, isLinked } = answer.value
  return {
    userStatus: isLinked ? 'Linked' : 'NotLinked',
    merchantUser,
    wallet: token ? await checkMerchantInfo(token) : undefined,
    tirselMerchantToken: token || undefined,
    tirselUserToken: userToken || undefined,
  }
}

// Without the other requests' headers, which need the tokens themselves.
const tokens = createClient({ base: Domain.DIGITAL_GOODS_URL })
