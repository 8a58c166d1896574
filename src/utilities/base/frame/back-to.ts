import type { ReactNode } from 'react'
import { rootNavigator } from '@/platform/navigation/navigator'
import { Route } from '@/platform/navigation/route'
import { router } from '@/platform/navigation/router'
import { homeAt, linkTo } from './addresses'

/** "tien-ich/ve-xe?from=HN" (any service's home answers for any other's), or the very page. */
export type Place = string | Route

/**
 * Closes down to a place, or opens it, and lays the next page on it: one change of the stack. Parameters start a
 * service's home over.
 */
export async function backTo(place: Place, next?: ReactNode): Promise<void> {
  const above = next === undefined ? [] : [new Route(next)]
  const found = placeIn(rootNavigator.state, place)
  if (found && !startsOver(place)) return rootNavigator.arrange([...upTo(found), ...above])

  const opened = await open(place)
  // The buyer may have gone elsewhere meanwhile.
  const old = placeIn(rootNavigator.state, place)
  const below = old ? upTo(old).slice(0, -1) : rootNavigator.state.slice(0, 1).filter(isLasting)
  const stack = [...below, ...opened, ...above]
  if (stack.length > 0) rootNavigator.arrange(stack)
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

async function open(place: Place): Promise<readonly Route[]> {
  if (typeof place !== 'string') return [new Route(place.content, place.options)]
  const address = linkTo(place)
  const page = await router.pageFor({ url: address })
  return page === undefined ? [] : [new Route(page, { address })]
}

const upTo = (route: Route) => rootNavigator.state.slice(0, rootNavigator.state.indexOf(route) + 1)

/** An order that was confirmed is no page to come back to, even if the module was opened with it. */
const isLasting = ({ name }: Route) => name !== 'confirmPayment' && name !== 'paymentResult'
