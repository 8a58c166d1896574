/*
 * Readies the surroundings of the checkout for a test in the browser: a fake host, the sample
 * services and the navigator, drawn above a plain previous page. No checkout page is opened here;
 * a test opens one on rootNavigator and then reads what was sent through `bodies` and `results`.
 * The session, the cart's quantities and the navigator are shared by the whole module, so they are
 * set before anything is drawn.
 */
import { HttpResponse, http, type RequestHandler } from 'msw'
import { expect } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { InstallationAppsInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { fakeHost } from '@/platform/host/fake-host'
import { isJsonObject, type JsonObject } from '@/platform/json/json-object'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import checkoutAnswers from '../answers/grocery/checkout'
import { quantitiesInCart } from '../answers/grocery/goods'
import homeBlocks from '../answers/grocery/home-blocks'
import homeOffers from '../answers/grocery/home-offers'
import orderAnswers from '../answers/grocery/orders'
import walletAnswers from '../answers/grocery/wallet'
import { answerWith } from './answer-with'
// Loaded with the test's file, the pages take no time of the first test.
import '@/grocery/checkout/page/checkout-page'
import '@/grocery/payment/methods/payment-method-page'
import '@/grocery/payment/repayment/repayment-page'
import '@/grocery/payment/result/checkout-result-page'
import '@/grocery/payment/vouchers/voucher-page'

interface Options {
  host?: Parameters<typeof fakeHost>[0]
  answers?: readonly RequestHandler[]
}

/** For tests: a phone's screen with the services of the checkout. */
export async function openPaymentScreen({ host: methods, answers = [] }: Options = {}) {
  const host = fakeHost(methods)
  session.installedApps.update(InstallationAppsInfo.make())
  // One collection serves every test of the module, so quantities put there by an earlier one
  // would still count here.
  quantitiesInCart.clear()
  // A test's own answers stand first, because msw takes the first handler that answers a request.
  // Pictures get a plain 404, which no test has to provide for.
  const services = answerWith(
    ...answers,
    ...checkoutAnswers,
    ...walletAnswers,
    ...orderAnswers,
    ...homeBlocks,
    ...homeOffers,
    http.get('https://pictures.zorvo.example/*', () => new HttpResponse(null, { status: 404 })),
  )
  rootNavigator.restart(<p>Trang trước</p>, { name: 'CartPage' })
  await render(
    <div className="relative isolate h-dvh">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  // Both readers are functions, so that they see the requests sent up to the moment they are
  // called. A body that isn't a JSON object counts as {}, which keeps the positions in step with
  // the requests. For `results`, ".../checkout/success/9?code=-1" yields "-1", and an address
  // without a code yields nothing.
  return {
    ...services,
    host,
    /** The bodies that were sent to an address, in their order. */
    bodies: (path: string): readonly JsonObject[] =>
      services.requests
        .filter(({ url }) => url.includes(path))
        .map(({ body }) => (isJsonObject(body) ? body : {})),
    /** How payments ended, as the orders' results were asked for. */
    results: () =>
      services.requests.flatMap(({ url }) => /\/checkout\/success\/.*code=(-?\d+)/.exec(url)?.[1] ?? []),
  }
}

/**
 * Has to be awaited: pages come up some time after the step that opens them, so the name is looked
 * up again for up to 8 seconds.
 */
export const topPage = (name: string) =>
  expect.poll(() => rootNavigator.top?.name, { timeout: 8000 }).toBe(name)

/**
 * With `exact`, a label that merely contains the name, or differs in case, doesn't match.
 */
export const button = (name: string) => page.getByRole('button', { name, exact: true })
