import { HttpResponse, http } from 'msw'
import { render } from 'vitest-browser-react'
import { openCheckout as openEntry } from '@/checkout/entry'
import { CheckoutInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { fakeHost } from '@/platform/host/fake-host'
import type { JsonObject } from '@/platform/json/json-object'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import addressBook from '../answers/address/address-book'
import checkoutAnswers from '../answers/checkout/checkout'
import orderAnswers from '../answers/checkout/orders'
import paymentAnswers from '../answers/checkout/payment'
import { answerWith } from './answer-with'

interface CheckoutOptions {
  /** The app's answers, by channel. */
  host?: Parameters<typeof fakeHost>[0]
  /** Before the sandbox's own. */
  answers?: Parameters<typeof answerWith>
}

/** Opens the checkout as the app does. */
export async function openCheckout(
  launch: Partial<CheckoutInfo> = {},
  { host: channels, answers = [] }: CheckoutOptions = {},
) {
  const host = fakeHost({
    '/channel/og': { actionVerifyOTP: true },
    '/channel/checkout': { actionCloseScreen: null, actionShowDeepLinkAndClose: null },
    ...channels,
  })
  const { requests, add } = answerWith(
    ...answers,
    ...checkoutAnswers,
    ...paymentAnswers,
    ...orderAnswers,
    ...addressBook,
  )
  session.checkout.update(CheckoutInfo.make({ shopId: '5001', productHashes: ['a'], ...launch }))
  rootNavigator.restart(await openEntry())
  const screen = await render(
    <div className="relative h-dvh">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  return {
    host,
    screen,
    /** Answers from now on, before the others. */
    add,
    requests,
    /** The bodies of the requests to a path. */
    sent: (path: string) =>
      requests
        .filter(({ url }) => new URL(url).pathname.endsWith(path))
        .map(({ body }) => body as JsonObject),
    tap: (name: string | RegExp) => screen.getByRole('button', { name, exact: true }).click(),
  }
}

/** The next request to a path of the checkout's service isn't answered well. */
export const fails = (path: string) =>
  http.post(`*/checkout/${path}`, () => new HttpResponse(null, { status: 502 }), { once: true })
