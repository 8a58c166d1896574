/*
 * Checks that a payment carries the tokens of whoever the session holds at that moment, and that
 * nothing of the last buyer's wallet is left when another comes. The faked server builds the
 * wallet's tokens from the account's name, so each header tells whose it is. One answer is held
 * back on purpose, to arrive after the next buyer has taken over.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, onTestFinished, test, vi } from 'vitest'
import { makeTransactionBaseV4 } from '@/common/payment/make-transaction'
import { fakeHost } from '@/platform/host/fake-host'
import { buyerChanged } from './buyer'
import { finalUser } from './final-user'
import { UserInfo } from './host-records'
import { session } from './session'

const pay = () => makeTransactionBaseV4('bills/v4', {}, { amount: 1000 })

/** Signs in where the payments don't know of it: in the grocery, or through the app's route. */
function signIn(name: string) {
  const access_token = `account-${name}`
  // Host and session get the same account, so a load that asks the host finds whom the session
  // holds.
  fakeHost({ '/native': { actionGetUserInfo: { user_id: name, access_token } } })
  session.user.update(UserInfo.make({ userId: name, accessToken: access_token }))
}

test('payments carry the tokens of whoever is signed in now, and none after the logout', async () => {
  let answerMai = () => {}
  const isAnswered = new Promise<void>((resolve) => {
    answerMai = resolve
  })
  const { requests } = answerWith(
    http.get('*/statistics/auth/get_token', async ({ request }) => {
      const name = request.headers.get('Authorization')?.split('-').at(-1)
      // The first load for this name goes through at once. Once more than four requests have been
      // made, its answer waits for answerMai.
      if (name === 'mai' && requests.length > 4) await isAnswered
      return HttpResponse.json({ error: false, isLinked: true, token: `m-${name}`, userToken: `u-${name}` })
    }),
    http.get('*/statistics/users/info', () => HttpResponse.json({ error: { status: 0 } })),
    http.post('*/pay_process', () => HttpResponse.json({ error: { status: 1 }, data: {} })),
  )
  const tokensOfPayments = () =>
    requests
      .filter(({ url }) => url.endsWith('/pay_process'))
      .map(({ headers }) => [headers.authorization, headers['zorvo-authorization'], headers.authdata])
  // For "lan" these are "Bearer u-lan" from the wallet and twice "account-lan", the marketplace
  // token without a prefix.
  const tokensOf = (name: string) => [`Bearer u-${name}`, `account-${name}`, `account-${name}`]

  signIn('mai')
  await pay()
  signIn('lan')
  await pay()
  expect(tokensOfPayments()).toEqual([tokensOf('mai'), tokensOf('lan')])

  // The first one's wallet comes when the second one has taken over.
  signIn('mai')
  await vi.waitFor(() => expect(requests.at(-1)?.headers.authorization).toBe('Bearer account-mai'))
  signIn('lan')
  // From here on no request may mention the first buyer, although the answer about that wallet
  // arrives while the payment is being made.
  const before = requests.length
  const paying = pay()
  answerMai()
  await paying
  expect(tokensOfPayments().at(-1)).toEqual(tokensOf('lan'))
  expect(JSON.stringify(requests.slice(before))).not.toContain('mai')

  session.user.update(undefined)
  expect(finalUser.state.user).toEqual({ userStatus: 'NotLoggedIn' })
  expect(await pay()).toMatchObject({ ok: false, failure: { message: 'missing Tirsel token.' } })
  // Still the three payments from before: the one after the logout failed without sending a
  // request.
  expect(tokensOfPayments()).toHaveLength(3)
})

test('who hears of another buyer finds nothing of the last one’s wallet any more', () => {
  session.user.update(UserInfo.make({ userId: 'mai', accessToken: 'account-mai' }))
  const user = { userStatus: 'Linked', merchantUser: session.user.state, tirselUserToken: 'u-mai' } as const
  finalUser.update({ id: 'OK', user, loadingCompletely: true })
  const heard = vi.fn()
  // This listener comes after the one that finalUser registered when its module loaded. It reads
  // the state during the signal itself, so it would see the old wallet if finalUser followed the
  // session only later.
  onTestFinished(buyerChanged.listen(() => heard(finalUser.state.user)))
  session.user.update(UserInfo.make({ userId: 'lan', accessToken: 'account-lan' }))
  expect(heard.mock.calls).toEqual([[{ userStatus: 'Empty' }]])
})
