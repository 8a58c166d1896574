import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { afterEach, expect, test, vi } from 'vitest'
import { fakeHost } from '@/platform/host/fake-host'
import { inPassing } from '@/platform/host/host'
import { router } from '@/platform/navigation/router'
import { session } from './session'
import { amendUser, askForUser, signInByApp, takeUser } from './take-user'
import { userStatusOf } from './user-status'

const mai = { user_id: '1', access_token: 'mai', full_name: 'Mai', loyalty_point_total: '5' }
const lan = { user_id: '2', access_token: 'lan' }
const token = () => session.user.state?.accessToken

afterEach(() => {
  router.dev = false
  takeUser(null)
})

test.each([
  ['an object', lan, 'lan'],
  ['a text', JSON.stringify(lan), 'lan'],
  ['an empty object', {}, undefined],
  ['an empty object in a text', '{}', undefined],
  ['null', null, undefined],
  ['null in a text', 'null', undefined],
  ['an empty text', ' ', undefined],
  ['a user without a token', { ...lan, access_token: ' ' }, undefined],
])('%s names who is here now, or nobody, in a route and in an answer', async (_, told, expected) => {
  takeUser(mai)
  expect([takeUser(told), token()]).toEqual([true, expected])
  takeUser(mai)
  fakeHost({ '/native': { actionGetUserInfo: told } })
  expect([await askForUser(), token()]).toEqual([true, expected])
})

test('a route without a user tells nothing, and so does an app that lacks the method, fails or never answers', async () => {
  const { timeLimit } = inPassing
  inPassing.timeLimit = 20
  takeUser(mai)
  const answers = [
    {},
    { actionGetUserInfo: () => Promise.reject(new Error('busy')) },
    { actionGetUserInfo: () => new Promise<never>(() => {}) },
    { actionGetUserInfo: '{"user_id":' },
  ]
  for (const native of answers) {
    fakeHost({ '/native': native })
    expect([await askForUser(), token()]).toEqual([false, 'mai'])
  }
  expect([takeUser(undefined), token()]).toEqual([false, 'mai'])
  inPassing.timeLimit = timeLimit
})

test('an answer counts as of its question: who has signed in or out since then stays so', async () => {
  const answers: ((user: object) => void)[] = []
  fakeHost({ '/native': { actionGetUserInfo: () => new Promise((resolve) => answers.push(resolve)) } })
  takeUser(mai)
  const asked = [askForUser(), askForUser()]
  await vi.waitFor(() => expect(answers).toHaveLength(2))
  answers[1]?.(lan)
  await asked[1]
  answers[0]?.(mai)
  await asked[0]
  expect(token()).toBe('lan')

  const late = askForUser()
  await vi.waitFor(() => expect(answers).toHaveLength(3))
  takeUser(null)
  answers[2]?.(lan)
  expect([await late, token()]).toEqual([true, undefined])
})

test('what the app leaves out of the same user stays, and what the module has learnt of them', () => {
  takeUser(mai)
  amendUser({ verifyCheckout: true })
  takeUser({ ...mai, access_token: 'renewed', full_name: null, loyalty_point_total: undefined, phone: '090' })
  expect(session.user.state).toMatchObject({
    accessToken: 'renewed',
    fullName: 'Mai',
    loyaltyPointTotal: '5',
    phone: '090',
    verifyCheckout: true,
  })
  takeUser(lan)
  expect(session.user.state).toMatchObject({ fullName: '', verifyCheckout: false })
})

test('the app’s login brings its user; one that the buyer leaves changes nothing', async () => {
  const answers = { actionLoginEvent: false, actionGetUserInfo: mai }
  const host = fakeHost({ '/native': answers })
  await signInByApp({ screenName: 'Event' })
  expect(token()).toBeUndefined()
  answers.actionLoginEvent = true
  await signInByApp({ screenName: 'Event' })
  expect(token()).toBe('mai')
  expect(host.callsOf('actionLoginEvent')).toEqual([[{ screenName: 'Event' }], [{ screenName: 'Event' }]])
})

test('developers sign in by name and password, without the app', async () => {
  const result = {
    data: { customer_id: 7, first_name: 'Nguyen', last_name: 'An', avatar: 'a.png', phone_verified: true },
    metaData: { token: 'developer' },
  }
  const { requests, add } = answerWith(http.post('*', () => HttpResponse.json({ result })))
  const host = fakeHost()
  router.dev = true
  router.setUsernameAndPassword('an', 'secret')
  await signInByApp()
  expect(session.user.state).toMatchObject({ accessToken: 'developer', userId: '7', fullName: 'NguyenAn' })
  expect(userStatusOf(session.user.state)).toBe('Valid')
  expect(requests[0]?.body).toEqual({ username: 'an', password: 'secret', source: 2 })
  expect(host.calls).toEqual([])

  add(http.post('*', () => HttpResponse.json({ result: { ...result, metaData: {} } })))
  await signInByApp()
  expect(token()).toBeUndefined()

  const sent = requests.length
  router.setUsernameAndPassword('an', ' ')
  await signInByApp()
  expect(requests).toHaveLength(sent)
})

test.each([
  [undefined, 'NotLoggedIn'],
  [{ ...mai, verify_my_phone: 0 }, 'NotVerified'],
  [{ ...mai, verify_my_phone: '1' }, 'Valid'],
  [{ ...mai, verify_my_phone: true }, 'Valid'],
])('%j is %s', (user, status) => {
  takeUser(user)
  expect(userStatusOf(session.user.state)).toBe(status)
})
