/*
 * Puts a signed-in user, a fake host and the sample wallet's services behind an empty navigator
 * screen, on which a test opens the page it is about. The returned `phone` is the very object that
 * the host's answers read, so a test steers the phone by changing it, before or after a page is
 * open.
 */
import { HttpResponse, http, type RequestHandler } from 'msw'
import { render } from 'vitest-browser-react'
import { UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import station from '../answers/grocery/station'
import wallet from '../answers/grocery/wallet'
import transfer from '../answers/grocery/wallet-transfer'
import walletSession from '../answers/wallet/session'
import { answerWith } from './answer-with'

/** For tests: a signed-in buyer's phone, with the services of the wallet. */
export async function openWallet(...answers: readonly RequestHandler[]) {
  /** How the phone answers: 2 allows its position, 1 says that an app is there, or that the e-wallet has paid. */
  const phone: { permission: number; apps: number | Promise<number>; payment: string } = {
    ...{ permission: 2, apps: 0, payment: '1' },
  }
  const host = fakeHost({
    '/geolocator': {
      // A function, not a value: it reads `phone` at each call, so setting phone.permission = 1
      // counts from the next check on. The apps and the payment work alike, and a promise in
      // phone.apps lets a test hold that answer back.
      checkPermission: () => phone.permission,
      isLocationServiceEnabled: true,
      getCurrentPosition: { latitude: 21.03, longitude: 105.82 },
    },
    '/device-settings': { open: true },
    '/channel/main': { actionDetectAppInstalled: () => phone.apps },
    '/channel/router': { actionGoToTirsel: () => ({ error_code: phone.payment }) },
    '/launcher': { launch: true },
  })
  session.user.update(UserInfo.make({ accessToken: 'token', phone: '0901234567' }))
  // The order matters: a test's answers go before the samples, and the handler for everything
  // comes last. Whatever reaches it fails as a broken connection would, instead of going out to
  // the net.
  const services = answerWith(
    ...answers,
    ...wallet,
    ...transfer,
    ...walletSession,
    ...station,
    http.all('*', () => HttpResponse.error()),
  )
  rootNavigator.restart(<p>Trang trước</p>, { name: 'ogHomeV2' })
  await render(
    <div className="relative isolate h-dvh">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  return { ...services, host, phone }
}

export const openPages = () => rootNavigator.state.map(({ name }) => name)
