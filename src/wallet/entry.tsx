import { useEffect, useState } from 'react'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { rootNavigator } from '@/platform/navigation/navigator'
import type { Route } from '@/platform/navigation/route'
import { useRoute } from '@/platform/navigation/use-route'
import { isSessionOver } from './base/client/open-answer'
import { PageFrame } from './base/kit/page-frame'
import { tellFailure } from './base/kit/tell-failure'
import { verifyInWalletApp } from './base/launch/ask-wallet-app'
import { beginVisit } from './base/launch/begin-visit'
import { LoadingScreen } from './base/launch/loading-screen'
import type { WalletRoute } from './base/launch/read-launch'
import { startSession } from './base/launch/start-session'
import { awaitedTopup } from './base/results/awaited-topup'
import { isActive } from './base/session/account-info'
import { answerHost, leaveWallet } from './base/session/leave-wallet'
import { walletLaunch } from './base/session/wallet-launch'
import { walletSession } from './base/session/wallet-session'
import { hasPage, type PageType, pushReplace } from './base/wallet-pages'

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
  const open = (page: string) => {
    const call = { page: (hasPage(page as PageType) ? page : home) as PageType, args: {} }
    void pushReplace(call, { old: waiting, transition: 'none' })
  }
  if (entryPage === 'ekyc') {
    const result = await verifyInWalletApp()
    const [error_code, error_message] = [result?.get('errorCode'), result?.get('errorMessage')]
    // A success comes with an empty message.
    if (error_code && typeof error_message === 'string') await answerHost({ error_code, error_message })
    return undefined
  }
  // A payment brings its own token, and asks for the rest itself.
  if (entryPage === 'authorized') return void open(entryPage)

  const started = await startSession()
  if (!rootNavigator.isOpen(waiting)) return undefined
  if (!started.ok) {
    const { failure } = started
    if (failure.kind === 'left') return void answerHost({ error_code: '2' })
    if (failure.kind !== 'refused') return ''
    if (!isSessionOver(failure)) return failure.message
    // No retry helps: the app has to let them sign in again.
    void tellFailure(failure)
    return ''
  }
  // That was what the app wanted: the wallet is linked now.
  if (entryPage === 'aia_create_wallet_link') return void leaveWallet()
  open(entryPage || (isActive(walletSession.state.account) ? home : 'home_controller_block'))
  awaitedTopup.showLate()
  return undefined
}

const home = 'app_in_app_home'
