import { useEffect, useState } from 'react'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { rootNavigator } from '@/platform/navigation/navigator'
import type { Route } from '@/platform/navigation/route'
import { useRoute } from '@/platform/navigation/use-route'
import { PageFrame } from './base/kit/page-frame'
import { tellFailure, textOfFailure } from './base/kit/tell-failure'
import { verifyInWalletApp } from './base/launch/ask-wallet-app'
import { beginVisit } from './base/launch/begin-visit'
import { LoadingScreen } from './base/launch/loading-screen'
import { isForTesters, type WalletRoute } from './base/launch/read-launch'
import { startSession } from './base/launch/start-session'
import { showLateMoney } from './base/results/sent-money'
import { answerHost, leaveWallet } from './base/session/leave-wallet'
import { thisLaunch } from './base/session/of-launch'
import { isOpenTo, isReadyFor } from './base/session/page-access'
import { askForSignIn } from './base/session/tell-app'
import { walletLaunch } from './base/session/wallet-launch'
import { walletSession } from './base/session/wallet-session'
import { hasPage, openPageAlone, type PageType, pushReplace } from './base/wallet-pages'

/** The e-wallet, at the page that the app's link asks for. */
export default function Wallet({ token, deepLink, parameters }: WalletRoute) {
  const route = useRoute()
  const [failure, setFailure] = useState<string>()

  const start = async () => {
    setFailure(undefined)
    setFailure(await openFirstPage(route))
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each opening
  useEffect(() => {
    beginVisit({ token, deepLink, parameters })
    void start()
  }, [token, deepLink, parameters])

  if (failure === undefined) return <LoadingScreen />
  return (
    <PageFrame title="Ví Tirsel" isStill>
      <ErrorLoadingPage message={failure} onRetry={start} />
    </PageFrame>
  )
}

/** Puts the wallet's first page in the place of the waiting one, or tells why there is none. */
async function openFirstPage(waiting: Route): Promise<string | undefined> {
  const { entryPage } = walletLaunch.state
  const open = (page: PageType) => void pushReplace({ page, args: {} }, { old: waiting, transition: 'none' })
  if (entryPage === 'ekyc') {
    const result = await verifyInWalletApp()
    const [error_code, error_message] = [result?.get('errorCode'), result?.get('errorMessage')]
    // A success comes with an empty message.
    if (error_code && typeof error_message === 'string') await answerHost({ error_code, error_message })
    return undefined
  }
  // These bring their own token, and ask for the rest themselves.
  if (entryPage === 'authorized' || isForTesters(entryPage)) return void open(entryPage as PageType)

  const started = await startSession()
  if (!rootNavigator.isOpen(waiting)) return undefined
  if (!started.ok) {
    const { failure } = started
    if (failure.kind === 'left') return void answerHost({ error_code: '2' })
    if (failure.kind !== 'sessionOver') return textOfFailure(failure)
    // No retry helps: the app has to let them sign in again.
    void tellFailure(failure, { onSessionOver: askForSignIn })
    return ''
  }
  // That was what the app wanted: the wallet is linked now.
  if (entryPage === 'aia_create_wallet_link') return void leaveWallet()

  const page = hasPage(entryPage as PageType) ? (entryPage as PageType) : home
  if (!isOpenTo(page)) return void open(blocked)
  if (!(await isReadyFor(page))) return void answerHost({ error_code: '2' })
  open(page)
  if (page !== home && !walletSession.state.account) closeOnceLocked(page)
  showLateMoney()
  return undefined
}

/** The account may become known when its page is there already. */
function closeOnceLocked(page: PageType): void {
  const isSameLaunch = thisLaunch()
  const stop = walletSession.subscribe(({ account }) => {
    if (!account && isSameLaunch()) return
    stop()
    if (isSameLaunch() && !isOpenTo(page)) void openPageAlone(blocked)
  })
}

const home = 'app_in_app_home'
const blocked = 'home_controller_block'
