/*
 * Prepares a phone on which the wallet's session already exists, so that a test can open a single
 * page or start the whole wallet with `launch`. The sample user, the app's session and the
 * wallet's session are shared objects; they are filled before drawing, and the sample user is put
 * back when the test finishes.
 */
import { HttpResponse, http, type RequestHandler } from 'msw'
import { onTestFinished } from 'vitest'
import { render } from 'vitest-browser-react'
import { UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import type { WalletRoute } from '@/wallet/base/launch/read-launch'
import { launched } from '@/wallet/base/session/of-launch'
import { updateSession } from '@/wallet/base/session/wallet-session'
import Wallet from '@/wallet/entry'
import linking from '../answers/wallet/linking'
import account, { walletUser } from '../answers/wallet/session'
import { buyer } from '../host-state'
import { answerWith } from './answer-with'
import { walletHost } from './wallet-host'

type Host = Parameters<typeof walletHost>[0]

/**
 * For tests: a buyer's phone with the wallet's session, on which pages can be opened. `answers` come before those of the
 * user and their account; what nobody answers fails.
 */
export async function walletPhone(
  answers: readonly RequestHandler[] = [],
  { host: more, user = {} }: { host?: Host; user?: Partial<typeof walletUser> } = {},
) {
  // The sample user is changed in place, since the account's answers come from the same module.
  // The copy has to be taken before the change, or there would be nothing to restore.
  // onTestFinished needs a running test, so this function can't be called from beforeAll.
  const before = { ...walletUser }
  Object.assign(walletUser, user)
  onTestFinished(() => void Object.assign(walletUser, before))
  const host = walletHost(more)
  // Handlers are tried in this order, so the one for every address must stay last: further up it
  // would fail requests that the samples answer.
  const services = answerWith(
    ...answers,
    ...account,
    ...linking,
    http.all('*', () => HttpResponse.error()),
  )
  session.user.update(UserInfo.read(buyer))
  launched.send()
  // The account's id is read from walletUser after `user` was applied, so an id given by the test
  // also stands in the session.
  updateSession({
    shopToken: buyer.access_token,
    merchantToken: 'merchant-token',
    walletToken: 'wallet-token',
    accountId: walletUser.accountId,
    phone: buyer.phone,
    fullName: buyer.full_name,
  })
  rootNavigator.restart(<p>Trang trước</p>, { name: 'app_in_app_home' })
  await render(
    <div className="relative isolate h-dvh">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  // `launch` replaces the previous page with the wallet. The route is spread last, so its token or
  // deep link takes the place of the empty ones.
  return {
    ...services,
    host,
    /** Opens the wallet from its beginning, as the app does. */
    launch: (route: Partial<WalletRoute> = {}) =>
      rootNavigator.restart(<Wallet token="" deepLink="" {...route} />),
  }
}
