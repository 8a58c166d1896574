import { channel } from '@/platform/host/host'
import { setting } from '@/platform/settings/setting'
import { enterDestination } from '../links/enter-destination'
import { goToUrl } from '../links/go-to-url'
import { startDestination } from '../links/start-destination'
import { isShowUpdateDialog } from './app-config'
import { getAppConfig } from './app-config-api'
import { getUserInfoAndUpdateUi } from './buyer'
import { goToPage, type PageCall, pageOrHome } from './go-to-page'
import { groceryAddresses } from './grocery-addresses'
import { loadHostHeaders } from './grocery-headers'
import { initAlgoFromRemoteConfig } from './remote-config'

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
  if (isShowUpdateDialog(updateAppInfo)) void goToPage('UpdateAppDialog', updateAppInfo)
}

function listenToHost(): void {
  channel(setting('channels.groceryLivestream', '/og_livestream')).listen('goToDeepLink', (link) => {
    // The home lies below the livestream already.
    if (typeof link === 'string' && link !== groceryAddresses.WEB_HOME_URL()) void goToUrl(link)
  })
  channel(setting('channels.groceryLogin', '/og_login')).listen('loginSuccess', () => {
    void getUserInfoAndUpdateUi()
  })
}
