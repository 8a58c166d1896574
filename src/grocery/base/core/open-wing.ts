import { openPage, type PageCall, pageOrHome } from '@/grocery/base/grocery-pages'
import { channel } from '@/platform/host/host'
import type { Unsubscribe } from '@/platform/state/signal'
import { enterDestination } from '../links/enter-destination'
import { goToUrl } from '../links/go-to-url'
import { startDestination } from '../links/start-destination'
import { isShowUpdateDialog } from './app-config'
import { getAppConfig } from './app-config-api'
import { getUserInfoAndUpdateUi } from './buyer'
import { groceryAddresses } from './grocery-addresses'
import { loadHostHeaders } from './grocery-headers'
import { initAlgoFromRemoteConfig } from './remote-config'

declare module '@/platform/host/contract' {
  interface ModuleCalls {
    /** A link was tapped in the livestream above the grocery. */
    '/og_livestream goToDeepLink'(link: string): void
    /** Somebody has signed in elsewhere in the app. */
    '/og_login loginSuccess'(): void
  }
}

/** Starts the grocery with the link that the host opened it with, and answers its first page. */
export function openWing(deepLink: string): PageCall {
  void loadHostHeaders()
  initAlgoFromRemoteConfig()
  void refreshAppConfig()
  listenToHost()
  return pageOrHome(enterDestination(startDestination(deepLink)))
}

async function refreshAppConfig(): Promise<void> {
  const config = await getAppConfig()
  if (!config.ok) return
  const { updateAppInfo } = config.value
  if (isShowUpdateDialog(updateAppInfo)) void openPage('UpdateAppDialog', updateAppInfo)
}

function listenToHost(): void {
  // The wing is opened anew for another buyer.
  for (const stop of listening) stop()
  const followLinks = channel('/og_livestream').listen('goToDeepLink', (link) => {
    // The home lies below the livestream already.
    if (typeof link === 'string' && link !== groceryAddresses.WEB_HOME_URL()) void goToUrl(link)
  })
  const followLogins = channel('/og_login').listen('loginSuccess', () => {
    void getUserInfoAndUpdateUi()
  })
  listening = [followLinks, followLogins]
}

let listening: readonly Unsubscribe[] = []
