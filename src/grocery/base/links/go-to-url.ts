import { pageOrHome, push, pushReplace } from '@/grocery/base/grocery-pages'
import type { JsonObject } from '@/platform/json/json-object'
import type { Route } from '@/platform/navigation/route'
import { getCachedAppConfig } from '../core/app-config-api'
import { isLogin, login } from '../core/buyer'
import { redeemRefCode } from '../core/referral-program'
import { enterDestination } from './enter-destination'
import { parseGroceryLink } from './grocery-link'
import { destinationOf, type PageDestination } from './link-destination'

/**
 * Follows a link from inside the wing, and completes with what its page is closed with. `params` come on top of the
 * link's own parameters, by the same names. A link that isn't the grocery's goes to the host.
 */
export async function goToUrl(url: string, params: JsonObject = {}): Promise<unknown> {
  if (url.trim() === '') return undefined
  const link = parseGroceryLink(url)
  const given = 'parameters' in link ? { ...link, parameters: { ...link.parameters, ...params } } : link
  const destination = destinationOf(given, { from: 'wing', config: getCachedAppConfig() })
  const isBarred = destination.kind === 'page' && destination.needs === 'login' && !isLogin()
  if (isBarred && !(await login())) return undefined
  const page = enterDestination(destination)
  return page && push(page)
}

/** Once the region is known: on to the page that had to wait for it, or to the home. */
export function pushAndReplaceSourcePage(source?: PageDestination, { old }: { old?: Route } = {}): void {
  if (source) redeemRefCode(source.parameters)
  void pushReplace(pageOrHome(source && enterDestination(source)), { old })
}
