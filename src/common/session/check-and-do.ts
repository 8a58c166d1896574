import { logEvent } from '@/common/tracking/digital-goods/tracking-delegate'
import { showToast } from '@/common/ui/toast/show-toast'
import { thisVisit } from '@/platform/host/native-methods'
import { rootNavigator } from '@/platform/navigation/navigator'
import { isOpaque } from '@/platform/navigation/route'
import { router } from '@/platform/navigation/router'
import { finalUser, isSignedIn } from './final-user'
import { signInByApp } from './take-user'
import { userBloc } from './user-bloc'

/**
 * Lets the buyer sign in and link the wallet where that is missing, and goes on when both are there, unless they have
 * gone to another page meanwhile. Of several taps, the last one counts. The category is the service's id in events.
 */
export async function checkAndDo(done?: () => void, category?: string): Promise<void> {
  const page = pageInFront()
  if (done) wanted = () => pageInFront() === page && done()
  checking ??= signInAndLink(category).finally(() => {
    const action = wanted
    checking = wanted = undefined
    if (finalUser.state.user.userStatus === 'Linked') action?.()
  })
  await checking
}

/** Goes on for a buyer who is signed in, wallet or not. Who has to sign in first taps again afterwards. */
export async function checkLoginAndDo(done: () => void): Promise<void> {
  await userBloc.init()
  const { user } = finalUser.state
  if (isSignedIn(user)) done()
  else if (user.userStatus === 'NotLoggedIn') await signIn()
  else sayThatItFailed()
}

const pageInFront = () => rootNavigator.state.findLast(isOpaque)

let checking: Promise<void> | undefined
let wanted: (() => unknown) | undefined

async function signInAndLink(category: string | undefined): Promise<void> {
  const status = () => finalUser.state.user.userStatus
  const isHere = thisVisit()
  await userBloc.init()
  // The login would open over the app.
  if (!isHere()) return
  if (status() === 'NotLoggedIn') {
    if (category) logEvent('digital_cta_loginZorvo', { category })
    await signIn()
  }
  if (status() === 'NotLinked') {
    if (category) logEvent('digtal_cta_loginTirsel', { category })
    await (await import('./link-wallet-sheet')).showLinkWalletSheet()
    await userBloc.init()
  }
  if (status() === 'Error') sayThatItFailed()
}

/** Changes nothing when the buyer turns back: nobody is loaded anew, and nobody asked again. */
async function signIn(): Promise<void> {
  if (router.dev) await (await import('./developer-login-page')).showDeveloperLoginPage()
  else await signInByApp()
  await userBloc.init()
}

const sayThatItFailed = () => showToast(userFailureText, { status: 'error' })

export const userFailureText = 'Không thể xác thực user. Vui lòng thử lại!'
