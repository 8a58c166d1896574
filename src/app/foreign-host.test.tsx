/*
 * Runs the whole application against a host that answers a few listed calls and stays silent on
 * others, and checks that a buyer still gets from the grocery's route to a paid order. The
 * services answer with samples; the route is sent once the routes are served and the application
 * is drawn.
 */
import { buyer } from 'sandbox/host-state'
import { sampleAnswers } from 'sandbox/sample-answers'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, onTestFinished, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import type { HostAnswers } from '@/platform/host/contract'
import { fakeHost } from '@/platform/host/fake-host'
import { inPassing } from '@/platform/host/host'
import { Application } from './application'
import { serveHostRoutes } from './open-route'

/** What the contract marks as first, in the form that it tells. */
const first: HostAnswers = {
  '/channel/og': { actionGetUserInfo: JSON.stringify(buyer), actionLoginEvent: true, actionVerifyOTP: true },
  '/channel/router': { actionGoToTirsel: { error_code: '1' } },
  '/channel/main': { actionShowDeepLink: null, actionCloseScreen: null },
  '/native': { actionCloseScreen: null, actionDeepLink: null },
}

/** An app that leaves every other call without an answer, for ever. */
function foreignHost(answers: Readonly<Record<string, Readonly<Record<string, unknown>> | undefined>>) {
  // The promise never settles, so code that waits for it without a time limit hangs and the test
  // fails.
  const silence = () => new Promise<never>(() => {})
  // `has` agrees to every name and `get` makes an answer for it, so any channel or method seems to
  // exist, also one that the table lacks.
  const anything = (answer: (name: string) => unknown) =>
    new Proxy({}, { has: () => true, get: (_, name) => answer(String(name)) })
  return fakeHost(anything((channel) => anything((method) => answers[channel]?.[method] ?? silence)))
}

test('an app that answers only what matters first leads a buyer from its route to a paid order', async () => {
  const { timeLimit } = inPassing
  // Calls in passing give up sooner here. The limit is shared, so it is put back when the test
  // ends, even when it fails.
  inPassing.timeLimit = 20
  onTestFinished(() => void Object.assign(inPassing, { timeLimit }))
  const host = foreignHost(first)
  const { requests } = answerWith(...sampleAnswers)
  serveHostRoutes()
  await render(<Application />)
  const payload = {
    flavor: 'production',
    deeplink: 'https://zorvo.example/grelby/san-pham/10111',
    userInfo: buyer,
    grelby_station_info: { code: 'HN0042', region_id: '1' },
  }
  expect(await host.call('/root', 'onReset', `online_grocery*${JSON.stringify(payload)}`)).toMatchObject({
    value: { contract: 1 },
  })

  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).last()
  await button('Thêm vào giỏ').click()
  await button(/^Đặt mua \(/).click()
  await page.getByRole('dialog', { name: 'Hướng dẫn' }).getByRole('button').click()
  await button('Thanh toán').click()
  await expect.element(page.getByText(/thành công/).first()).toBeVisible()
  // Exactly one of each: a second save would place the order twice, a second call would ask for
  // the payment again.
  expect(requests.filter(({ url }) => url.includes('save-order'))).toHaveLength(1)
  expect(host.callsOf('actionGoToTirsel')).toHaveLength(1)
})
