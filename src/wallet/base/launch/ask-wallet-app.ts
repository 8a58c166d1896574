import { launchUrl } from '@/platform/device/launch-url'
import { channel } from '@/platform/host/host'
import { readList, readText } from '@/platform/json/readers'
import { mayOpen } from '@/platform/navigation/address'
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
  if (!(await hasApp(walletScheme))) {
    await launchUrl(storePage())
    return undefined
  }
  const [, query] = (await askOtherApp('aia_deeplink', link)).split('?')
  return query === undefined ? undefined : new URLSearchParams(query)
}

/**
 * Opens a link in a bank's or a partner's application, and answers what the app tells when the buyer comes back; nothing
 * when no application could be opened.
 */
export async function askOtherApp(
  partner_name: string,
  link: string,
  { token, isOpenedByHost = false }: { token?: string | undefined; isOpenedByHost?: boolean } = {},
): Promise<string> {
  if (!mayOpen(link)) return ''
  const partner = { partner_name, link, ...(token && { token }) }
  const answer = channel('/channel/tirsel').call('actionLinkWallet', [partner])
  if (!isOpenedByHost && !(await launchUrl(link))) return ''
  const told = await answer
  return told.ok ? readText(told.value) : ''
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

/** Whether an application is on the phone, by its scheme or its package's name. */
export async function hasApp(name: string): Promise<boolean> {
  const wanted = { list_scheme: [name] }
  const answer = await channel('/channel/og').call('actionCheckAppInstalled', [wanted], { timeLimit: 2000 })
  return answer.ok && readList(answer.value).map(readText).includes(name)
}
