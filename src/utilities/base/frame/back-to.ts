import type { ReactNode } from 'react'
import { deepLinkBloc, isQuickPayment } from '@/common/session/deep-link-bloc'
import { rootNavigator } from '@/platform/navigation/navigator'
import { Route } from '@/platform/navigation/route'
import { homeAt, linkTo } from './addresses'
import { pageAt } from './page-at'
import { serviceAt, serviceOf } from './services'

/** "tien-ich/ve-xe?from=HN", or the very page. */
export type Place = string | Route

/**
 * Closes down to a place, or opens it, and lays the next page on it: one change of the stack. Parameters start a
 * service's home over.
 */
export async function backTo(place: Place, next?: ReactNode): Promise<void> {
  const above = next === undefined ? [] : [new Route(next)]
  const found = openRoute(place)
  if (found && !startsOver(place)) return rootNavigator.arrange([...upTo(found), ...above])

  const opened = routeTo(place)
  // A place that only lies below the next page isn't where the buyer has come to.
  if (next === undefined && opened.address) deepLinkBloc.init(opened.address)
  const below = found
    ? upTo(found).slice(0, -1)
    : rootNavigator.state.slice(0, 1).filter((first) => staysBelow(first, opened))
  rootNavigator.arrange([...below, opened, ...above])
}

/** The nearest open page for a place; for a service, any home that shows its tab. */
export function openRoute(place: Place): Route | undefined {
  if (typeof place !== 'string') return rootNavigator.state.find((route) => route === place)
  const home = homeAt(linkTo(place))
  if (home === undefined) return undefined
  const service = serviceAt(home)
  return rootNavigator.state.findLast((route) => {
    const open = homeAt(route.address ?? '')
    return service ? (serviceOf(tabsOnShow.get(route)) ?? serviceAt(open ?? '')) === service : open === home
  })
}

/** The home that is open for a place now, as long as it is open and the buyer hasn't gone to another of its tabs. */
export function openHome(place: string): () => Route | undefined {
  const home = openRoute(place)
  const tab = home && tabsOnShow.get(home)
  return () => (home && rootNavigator.isOpen(home) && tabsOnShow.get(home) === tab ? home : undefined)
}

/** A home shows the categories of a group: to whose tab the buyer has gone, its address doesn't tell. */
export const tabsOnShow = new WeakMap<Route, string>()

const startsOver = (place: Place) => typeof place === 'string' && /^tien-ich\/[^?]+\?./.test(place)

function routeTo(place: Place): Route {
  if (typeof place !== 'string') return new Route(place.content, place.options)
  const address = linkTo(place)
  return new Route(pageAt(address), { address })
}

const upTo = (route: Route) => rootNavigator.state.slice(0, rootNavigator.state.indexOf(route) + 1)

/**
 * What the module was opened with lies below all else, but an order that was confirmed is no page to come back to, and
 * a service's tab gives way to the home of all.
 */
function staysBelow({ name, address = '' }: Route, opened: Route): boolean {
  if (name === 'confirmPayment' || name === 'paymentResult' || isQuickPayment(address)) return false
  const isTab = ![undefined, 'don-hang-tien-ich'].includes(homeAt(address))
  return !(isTab && homeAt(opened.address ?? '') === 'tien-ich')
}
