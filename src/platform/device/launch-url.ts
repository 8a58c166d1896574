import { channel } from '../host/host'
import { mayOpen, parseAddress } from '../navigation/address'

declare module '../host/contract' {
  interface HostCalls {
    /** First: opens an address in another application, such as the phone's or a bank's; true when one could. */
    '/launcher launch'(argument: [{ url: string }]): boolean
  }
}

const launcher = channel('/launcher')

/**
 * Opens an address in another application: the browser, the phone, a partner's app. False when nothing can open
 * it, or nothing may.
 */
export async function launchUrl(url: string): Promise<boolean> {
  const scheme = parseAddress(url)?.protocol
  if (!scheme || scheme === 'relative:' || !mayOpen(url)) return false
  const answer = await launcher.call('launch', [{ url }])
  if (answer.ok) return answer.value === true
  // A browser opens the web, calls and mail by itself; whether it can open an app's scheme isn't to be known.
  if (!known.includes(scheme)) return false
  window.open(url, '_blank', 'noopener')
  return true
}

const known = ['https:', 'http:', 'tel:', 'mailto:', 'sms:']
