import { launchUrl } from '@/platform/device/launch-url'
import { channel } from '@/platform/host/host'
import { readList, readText } from '@/platform/json/readers'
import { setting } from '@/platform/settings/setting'

declare module '@/platform/host/contract' {
  interface HostCalls {
    /**
     * The wallet opens another application, which comes back with a link. The answer is that link, and comes when the
     * buyer does; `partner_name` "aia_deeplink" stands for the wallet's own application.
     */
    '/channel/tirsel actionLinkWallet'(
      argument: [{ partner_name: string; link: string; token?: string }],
    ): string | null
  }
}

/**
 * Opens a link in the wallet's own application, and waits until the buyer comes back from it: answers the parameters of
 * the link that it came back with. Without that application its page in the store opens, and nothing is answered.
 */
export async function askWalletApp(link: string): Promise<URLSearchParams | undefined> {
  if (!(await hasWalletApp())) {
    await launchUrl(storePage())
    return undefined
  }
  const answer = channel('/channel/tirsel').call('actionLinkWallet', [{ partner_name: 'aia_deeplink', link }])
  await launchUrl(link)
  const told = await answer
  const [, query] = told.ok ? readText(told.value).split('?') : []
  return query === undefined ? undefined : new URLSearchParams(query)
}

/** Lets the wallet's application verify who the buyer is. The result is there when it has "errorCode". */
export async function verifyInWalletApp(): Promise<URLSearchParams | undefined> {
  const result = await askWalletApp(
    `${walletScheme}://${setting('walletApp.verificationPath', 'tirsel/ekyc')}`,
  )
  return result?.has('errorCode') ? result : undefined
}

/** What the links to the wallet's own application begin with. */
export const walletScheme = setting('walletApp.scheme', 'tirsel')

const storePage = () => setting('walletApp.storePage', 'https://www.tirsel.example/app')

async function hasWalletApp(): Promise<boolean> {
  const schemes = { list_scheme: [walletScheme] }
  const answer = await channel('/channel/og').call('actionCheckAppInstalled', [schemes], { timeLimit: 2000 })
  return answer.ok && readList(answer.value).map(readText).includes(walletScheme)
}
