import { channel } from '../host/host'
import { setting } from '../settings/setting'

const launcher = channel(setting('channels.launcher', '/launcher'))

/**
 * Opens an address in another application: the browser, the phone, a partner's app. False when nothing can open
 * it. Addresses that would run script here are never opened.
 */
export async function launchUrl(url: string): Promise<boolean> {
  if (unsafe.test(url.trim())) return false
  const answer = await launcher.call('launch', [{ url }])
  if (answer.ok) return answer.value === true
  // A browser opens the web, calls and mail by itself; whether it can open an app's scheme isn't to be known.
  if (!/^(https?|tel|mailto|sms):/i.test(url.trim())) return false
  window.open(url, '_blank', 'noopener')
  return true
}

const unsafe = /^(javascript|data|vbscript|blob|file|about):/i
