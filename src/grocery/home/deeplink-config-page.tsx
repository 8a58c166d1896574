import { useEffect } from 'react'
import { isOpenWebView } from '@/grocery/base/core/app-config'
import { getAppConfig } from '@/grocery/base/core/app-config-api'
import { WaitingPage } from '@/grocery/base/core/waiting-page'
import { pageOrHome, pushReplace } from '@/grocery/base/grocery-pages'
import { isOwnWebPage } from '@/grocery/base/links/grocery-link'
import { useRoute } from '@/platform/navigation/use-route'
import { pop } from '@/platform/navigation/wing-pages'

interface DeeplinkConfigPageProps {
  path: string
  url: string
}

/** Asks the server what a link is that the grocery doesn't know, and gives way to its web page or to the home. */
export default function DeeplinkConfigPage({ path, url }: DeeplinkConfigPageProps) {
  const route = useRoute()
  useEffect(() => {
    void getAppConfig().then((config) => {
      // The web view carries the buyer's session: other people's pages never get there.
      const isWebPage = config.ok && url !== '' && isOpenWebView(config.value, path) && isOwnWebPage(url)
      const webPage = isWebPage ? { page: 'WebViewPage' as const, args: { url } } : undefined
      void pushReplace(pageOrHome(webPage), { old: route })
    })
  }, [path, url, route])
  return <WaitingPage onBack={() => void pop()} />
}
