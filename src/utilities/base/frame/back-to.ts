import type { ReactNode } from 'react'
import { deepLinkBloc, isQuickPayment } from '@/common/session/deep-link-bloc'
import { rootNavigator } from '@/platform/navigation/navigator'
import { Route } from '@/platform/navigation/route'
import { homeAt, linkTo } from './addresses'
import { pageAt } from './page-at'

/** "tien-ich/ve-xe?from=HN" (any service's home answers for any other's), or the very page. */
export type Place = string | Route

/**
 * Closes down to a place, or opens it, and lays the next page on it: one change of the stack. Parameters start a
 * service's home over.
 */
export async function backTo(
  place: Place,
  next?: ReactNode,
  { isFresh = startsOver(place) } = {},
): Promise<void> {
  const above = next === undefined ? [] : [new Route(next)]
  const found = placeIn(rootNavigator.state, place)
  if (found && !isFresh) return rootNavigator.arrange([...upTo(found), ...above])

  const opened = routeTo(place)
  // A place that only lies below the next page isn't where the buyer has come to.
  if (next === undefined && opened.address) deepLinkBloc.init(opened.address)
  const below = found
    ? upTo(found).slice(0, -1)
    : rootNavigator.state.slice(0, 1).filter((first) => staysBelow(first, opened))
  rootNavigator.arrange([...below, opened, ...above])
}

function placeIn(stack: readonly Route[], place: Place): Route | undefined {
  if (typeof place !== 'string') return stack.find((route) => route === place)
  const home = homeAt(linkTo(place))
  return stack.findLast(({ address }) => address !== undefined && answersFor(homeAt(address), home))
}

function answersFor(open: string | undefined, wanted: string | undefined): boolean {
  if (open === undefined || wanted === undefined) return false
  return open === wanted || (exchangeable.has(open) && exchangeable.has(wanted))
}

/** Their homes are tabs of one another. */
const exchangeable: ReadonlySet<string> = new Set([
  'nap-tien',
  'nap-data',
  'the-cao',
  'the-du-lieu',
  'thanh-toan-hoa-don',
  'thanh-toan-vay-tieu-dung',
  'hoa-don-dien',
  'hoa-don-nuoc',
  'hoa-don-internet',
  've-xem-phim',
  've-tau',
  've-may-bay',
  've-may-bay-quoc-te',
  'khoa-hoc',
  've-xe',
  'mua-ho-vietlott',
  'gas-online',
  'nuoc-uong',
  'hoa-online',
])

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
