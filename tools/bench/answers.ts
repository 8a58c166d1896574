import { getResponse } from 'msw'
import { goods, quantitiesInCart } from 'sandbox/answers/grocery/goods'
import { buyer, hostState } from 'sandbox/host-state'
import { hostRoutes, payloadOf, routeText } from 'sandbox/routes'
import { sampleAnswers } from 'sandbox/sample-answers'

// The sample buyer comes back to a cart with something in it, and may order: the phone number is confirmed.
const user = { ...buyer, verify_checkout: '1' }
hostState.update((state) => ({ ...state, user }))
for (const { product_id } of goods.slice(0, 3)) quantitiesInCart.set(product_id, 1)

/** The sandbox's answer to a request, given outside the browser so that it costs the page nothing. */
export const answer = (request: Request) => getResponse(sampleAnswers, request)

/** The route that the app opens a wing with, at a deep link if one is named. */
export function routeTo(name: string, link?: string): string {
  const route = hostRoutes.find((known) => known.name === name)
  if (!route) throw new Error(`The sandbox knows no route "${name}"`)
  return routeText(route, payloadOf(route, hostState.state, link))
}
