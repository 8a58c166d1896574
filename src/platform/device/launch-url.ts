import { channel } from '../host/host'
import { setting } from '../settings/setting'

const launcher = channel(setting('channels.launcher', '/launcher'))

/**
 * Opens an address in another application: the browser, the phone, a partner's app. False when nothing can open
 * it. Addresses that would run script here are never opened.
 */
export async function launchUrl(url: string): Promise<boolean> {
  const scheme = schemeOf(url)
  if (!scheme || unsafe.includes(scheme)) return false
  const answer = await launcher.call('launch', [{ url }])
  if (answer.ok) return answer.value === true
  // A browser opens the web, calls and mail by itself; whether it can open an app's scheme isn't to be known.
  if (!known.includes(scheme)) return false
  window.open(url, '_blank', 'noopener')
  return true
}

const unsafe = ['javascript:', 'data:', 'vbscript:', 'blob:', 'file:', 'about:']
const known = ['https:', 'http:', 'tel:', 'mailto:', 'sms:']

/** The scheme as browsers read it: they look past blanks and line breaks that hide one. */
function schemeOf(url: string): string | undefined {
  try {
    return new URL(url).protocol
  } catch {
    return undefined
  }
}
