import type { JsonObject } from '@/platform/json/json-object'
import { isOwnPage } from '@/platform/navigation/address'
import { setting } from '@/platform/settings/setting'
import { groceryAddresses } from '../core/grocery-addresses'

/** What a link is, before anybody looks for its page. Its parameters are texts. */
export type GroceryLink =
  /** `path` is what stands below the grocery's own, with a slash before it and none behind. */
  | { kind: 'grocery'; url: string; path: string; parameters: JsonObject }
  /** A web page that is to be shown inside the wing. */
  | { kind: 'webView'; url: string }
  /** A friend's invitation. */
  | { kind: 'referral'; url: string; parameters: JsonObject }
  | { kind: 'foreign'; url: string; parameters: JsonObject }
  | { kind: 'malformed' }

export function parseGroceryLink(text: string): GroceryLink {
  const link = addressOf(withoutHash(text))
  if (!link) return { kind: 'malformed' }
  const url = link.href
  const parameters = queryOf(link)
  if (parameters.webview === '1') return { kind: 'webView', url }
  if (isGrocery(link)) {
    const path = link.pathname.slice('/grelby'.length).replace(/\/$/, '')
    return { kind: 'grocery', url, path, parameters: { ...parameters, url_params: link.search.slice(1) } }
  }
  return { kind: isReferralLink(link.hostname) ? 'referral' : 'foreign', url, parameters }
}

/** Links of the grocery's act: they bind a buyer to a member of staff, or change the station. So the host counts too. */
export const isGrocery = (link: URL): boolean => isOwnPage(link) && /^\/grelby(\/|$)/.test(link.pathname)

/** The address that a text stands for; a relative one lies on the grocery's site. */
export function addressOf(text: string): URL | undefined {
  try {
    return new URL(text.trim(), groceryAddresses.WEB_HOME_URL())
  } catch {
    return undefined
  }
}

/** Whether a link leads to one of the firm's own pages, which may know who the buyer is. */
export function isOwnWebPage(url: string): boolean {
  const link = addressOf(url)
  return link !== undefined && isOwnPage(link)
}

/** The decoded parts of a path. What can't be decoded stays as it is. */
export const segmentsOf = ({ pathname }: { pathname: string }): string[] =>
  pathname.split('/').slice(1).map(decode)

export const queryOf = (link: URL): Record<string, string> => Object.fromEntries(link.searchParams)

export const isReferralLink = (host: string): boolean => referralHosts.includes(host.toLowerCase())

export function decode(text: string): string {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}

/** Old links name the page behind a hash. */
const withoutHash = (text: string) => text.replaceAll('/#/', '/').replaceAll('/%23/', '/')

const referralHosts = setting('grocery.referralHosts', [
  'ref.test.grelby.example',
  'ref.staging.grelby.example',
  'ref.grelby.example',
])
